/*
 * Tells the two hand stamps apart; a zero value means RejectionStamp.
 */
#pragma once

#include <cstdint>

namespace Tarmora::PassportStamp
{

enum class StampType : std::uint8_t
{
    RejectionStamp,
    ConsentStamp
};

} // namespace Tarmora::PassportStamp
