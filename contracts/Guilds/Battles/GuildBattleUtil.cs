namespace Solvane.Share.Logics.Battle;

public static class GuildBattleUtil
{
    /// <summary>Who leads by more than the threshold, a share of the leader's points.</summary>
    public static GuildBattleSituationState GetGuildBattleSituationState(long myPartyGp, long enemyPartyGp, double winOrLoseThreshold)
    {
        var counted = 1 - winOrLoseThreshold;
        if (myPartyGp * counted > enemyPartyGp)
        {
            return GuildBattleSituationState.Winning;
        }

        return enemyPartyGp * counted > myPartyGp ? GuildBattleSituationState.Losing : GuildBattleSituationState.Close;
    }
}
