namespace Walkthrough;

/// <summary>Quest battles, from the moment the party sets out.</summary>
internal sealed class BattleJourneys : Journeys
{
    private const int FirstQuest = 101010102;

    [Journey(Traveller.Beginner)]
    public void A_first_battle_is_won()
    {
        StartQuest(FirstQuest);
        var battle = Battle;
        Film("arrival", 5, 0.5f);
        ReachWave(1);
        Wait(1);
        Look("wave1");
        Tap("skill1");
        Film("skill", 5, 0.3f);
        FightOnAuto();
        Film("auto", 5, 1);
        PlayQuestUntil(() => battle.IsWaveChanging.Value);
        Film("onward", 5, 0.6f);
        ReachWave(2);
        Look("boss");
        PlayQuestUntil(battle.IsBattleWinning);
        Film("victory", 5, 0.8f);
        Look("won");
        PlayQuestUntil(() => battle.IsDisposed);
    }
}
