using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Areas.Battle.Presenters.Quest;
using Solvane.Server;

namespace Walkthrough;

/// <summary>How the field gets from one wave to the next.</summary>
internal sealed class WaveJourneys : Journeys
{
    private const int CatOnTheRoofs = 101010503;
    private const int Dragon = 101030602;
    private const int Trial = 10401;

    private static QuestBattleFieldPresenter Field => All<QuestBattleFieldPresenter>().Single();

    [Journey]
    public void The_party_follows_a_boss_that_leaps_away()
    {
        StartQuest(CatOnTheRoofs);
        var view = (Field.FieldCamera.OrthographicSize, Field.FieldCamera.Transform.Position);
        FightOnAuto();
        PlayQuestUntil(static () => Battle.CurrentWave.Value.WaveNo == 3);
        Film("leap", 6, 0.3f);
        Film("landing", 6, 0.3f);
        ReachWave(3);
        Assert.Empty(Field.EnemyParty.DetachedEnemies);
        Assert.Equal(view.OrthographicSize, Field.FieldCamera.OrthographicSize);
        Assert.Equal(0, Field.PlayerParty.Transform.LocalPosition.X);
        AssertEnemyIsSeen();
    }

    [Journey(Traveller.Beginner)]
    public void A_boss_with_an_entrance_of_its_own_comes_after_the_warning()
    {
        StartQuest(Trial, QuestDifficulty.None);
        Until(static () => Battle.State.Value == QuestBattleFieldState.EnemyReady);
        Film("entrance", 4, 0.1f);
        ReachWave(1);
        AssertEnemyIsSeen();
    }

    [Journey(Traveller.Veteran)]
    public void The_dragon_unfolds_before_it_speaks()
    {
        OnServer(player => Server.Get<QuestClears>().Open(player, new(Dragon, QuestDifficulty.Normal)));
        StartQuest(Dragon);
        FightOnAuto();
        Until(static () => Battle.IsEpisodeTime.Value, 120);
        Film("unfolding", 6, 0.1f);
        PlayQuestUntil(static () => !Battle.IsEpisodeTime.Value);
        ReachWave(2);
        AssertEnemyIsSeen();
    }

    [Journey(Traveller.Beginner)]
    public void The_scenery_never_runs_out()
    {
        StartQuest(Trial, QuestDifficulty.None);
        ReachWave(1);
        var ground = Field.Background.GetComponentsInChildren<BattleBackgroundScroller>().First(static layer => layer.IsMiddleLayer);
        for (var wave = 0; wave < 8; wave++)
        {
            Field.Background.Scroll().Subscribe();
            for (var step = 0; step < 6; step++)
            {
                Wait(0.2f);
                var pictures = ground.GetComponentsInChildren<SpriteRenderer>();
                Assert.All([-4.5f, 0, 4.5f], x => Assert.Contains(pictures, picture => Math.Abs(picture.Bounds.Center.X - Field.Transform.Position.X - x) <= picture.Bounds.Size.X / 2));
            }
        }
    }

    private static void AssertEnemyIsSeen()
    {
        var enemy = Assert.Single(All<EnemyPresenter>());
        Assert.True(enemy.SceneObject.ActiveInHierarchy && enemy.Member.IsFieldUIVisibleForSelf.Value);
        Assert.InRange(enemy.Transform.Position.X - Field.Transform.Position.X, -4, 0);
    }
}
