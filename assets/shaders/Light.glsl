// Sun, shadow and the light of the sky. Everything here is linear. Things whose look includes this throw shadows.

#ifndef VERTEX

uniform sampler2DShadow ShadowMap;
uniform float ReceivesShadow;

// How much of the sun reaches a place: 0 to 1.
float SunAt(vec3 world, vec3 normal, float facing)
{
    float fade = clamp((dot(world - Eye.xyz, Forward.xyz) - Shadow.y) * Shadow.z, 0.0, 1.0);
    if (ReceivesShadow == 0.0 || fade >= 1.0 || facing <= 0.0)
        return 1.0;
    // Looking from a little above the surface keeps it from shadowing itself.
    vec3 place = (ToShadow * vec4(world + normal * Shadow.x * (1.0 + 2.0 * (1.0 - facing)), 1.0)).xyz;
    // Each look takes in four pixels of the map. Placed and weighted so, four of them make an even ramp of every edge.
    // Where two across from each other agree, there is no edge, and they will do.
    vec2 size = vec2(textureSize(ShadowMap, 0));
    vec2 corner = floor(place.xy + 0.5);
    vec2 part = place.xy + 0.5 - corner;
    vec2 weight = 1.0 + 2.0 * part;
    vec4 looks = vec4(corner - 1.5 + (2.0 - part) / (4.0 - weight), corner + 0.5 + part / weight) / size.xyxy;
    vec2 shares = vec2((4.0 - weight.x) * (4.0 - weight.y), weight.x * weight.y);
    float sun = 0.0, all = 0.0;
    bool isEdge = false;
    do {
        float one = textureLod(ShadowMap, vec3(looks.xy, place.z), 0.0);
        float other = textureLod(ShadowMap, vec3(looks.zw, place.z), 0.0);
        sun += shares.x * one + shares.y * other;
        all += shares.x + shares.y;
        isEdge = !isEdge && one != other;
        looks = looks.zyxw;
        shares = vec2(weight.x * (4.0 - weight.y), (4.0 - weight.x) * weight.y);
    } while (isEdge);
    return mix(sun / all, 1.0, fade);
}

HALF vec3 Lit(HALF vec3 base, vec3 normal, vec3 world, float roughness)
{
    float facing = dot(normal, ToSun.xyz);
    HALF vec3 sun = Sun.rgb * max(facing, 0.0) * SunAt(world, normal, facing);
    HALF vec3 sky = mix(FromBelow.rgb, FromAbove.rgb, normal.y * 0.5 + 0.5);

    // A weak highlight, as on paint: it reflects a fiftieth of the light.
    vec3 toEye = Eye.w > 0.5 ? normalize(Eye.xyz - world) : -Forward.xyz;
    vec3 middle = normalize(ToSun.xyz + toEye);
    float a = roughness * roughness;
    float across = max(dot(normal, middle), 0.0);
    float spread = across * across * (a * a - 1.0) + 1.0;
    float along = max(dot(ToSun.xyz, middle), 0.1);
    float highlight = 0.02 * a * a / (spread * spread * along * along * (roughness * 4.0 + 2.0));
    return base * (sky + sun) + sun * highlight;
}

#endif
