namespace Solvane.Share.Enums;

/// <summary>How a lobby member uses up tickets or tries.</summary>
public enum RestUsingStatus
{
    None = 0,
    TicketConsuming = 1,
    TicketShortage = 2,
    TicketNoConsuming = 3,
    CountConsuming = 11,
    CountNoConsuming = 12,
}
