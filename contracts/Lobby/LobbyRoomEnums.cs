/*
 * Discriminates ticket counts from challenge counts; MessagePack writes enums as numbers by
 * default, so keep existing values.
 */
namespace Solvane.Share.Responses.Lobby;

public enum RestCountType
{
    None = 0,
    TicketCount = 1,
    ChallengableCount = 2,
}
