using Solvane.Share.Responses.Lobby;

namespace Solvane.Server.Battles;

/// <summary>What lists of battles and rooms show of their members.</summary>
internal sealed class PartyCards(Session session, Players players, BattleTalk talk, Mercenaries mercenaries) : IAnswers<ILobby>
{
    private const int HighestLevel = 99;

    /// <summary>More than a page of rooms has.</summary>
    private const int MostMembers = 200;

    /// <summary>No mercenary has a second appearance, so clients have none to ask for.</summary>
    public LobbyDisplayMemberResponse GetDisplayMembersAsync(uint[] uids, int[] cpuPlayerIds, int[] cpuPlayerLevels, bool[] hasAppearanceDetailIds, int[] appearanceDetailIdValues)
    {
        Refusal.Unless(cpuPlayerIds.Length <= MostMembers && uids.Length <= MostMembers && cpuPlayerIds.Length == cpuPlayerLevels.Length && cpuPlayerIds.All(mercenaries.Knows) && cpuPlayerLevels.All(static level => level is >= 1 and <= HighestLevel));
        return new()
        {
            Players = [.. uids.Distinct().Select(players.Peek).OfType<Player>().Select(other => talk.CardOf(session.Player, other))],
            CpuPlayers = [.. cpuPlayerIds.Zip(cpuPlayerLevels, mercenaries.RecordOf)],
        };
    }
}
