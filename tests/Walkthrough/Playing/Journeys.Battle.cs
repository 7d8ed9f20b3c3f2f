using System.Collections.Concurrent;
using System.Reactive;
using System.Reactive.Linq;
using System.Runtime.CompilerServices;
using Solvane.Quorin.Areas.Battle.Presenters;
using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.Battle.Scripts.Quest;
using Solvane.Rpc;
using Solvane.Server.Battles;
using Solvane.Share.HubRequests.Battle.Quest;

namespace Walkthrough;

internal abstract partial class Journeys
{
    private const float LongestBattle = 420;

    /// <summary>The running quest battle.</summary>
    protected static QuestBattleField Battle => QuestBattleField.Current ?? throw new InvalidOperationException($"No quest battle runs; the player sees {Eyes.Describe()}.");

    /// <summary>Goes straight into a quest battle, with the present deck and the companions that the server suggests.</summary>
    protected static void StartQuest(int questId, QuestDifficulty difficulty = QuestDifficulty.Normal, bool allowBreakIn = false)
    {
        SetOutOnQuest(questId, difficulty, allowBreakIn);
        Reach("QuestBattle");
    }

    /// <summary>As <see cref="StartQuest"/>, without waiting for the battle.</summary>
    protected static void SetOutOnQuest(int questId, QuestDifficulty difficulty = QuestDifficulty.Normal, bool allowBreakIn = false)
    {
        var (quests, deck) = (new SolvaneClient().Quest, User.DeckManager.GetCurrentDeck());
        var party = Await(quests.GetQuestCpuPlayersAsync(questId, difficulty, deck.RoleType));
        Assert.Equal(QuestApStatus.Enough, Await(quests.CheckApAndRegisterQuestBattleExecutingAsync(Uid, questId, difficulty, QuestStartType.New, null, null)).Status);
        var companions = Array.ConvertAll(party.CpuPlayerPositions, static place => new QuestBattleCpuPlayerRequest
        {
            CpuPlayerId = place.CpuPlayer.CpuPlayerId,
            Level = place.CpuPlayer.Level,
            AppearanceDetailId = place.CpuPlayer.AppearanceDetailId,
            RequestPosition = place.Position,
            IsFixed = place.IsFixed,
        });
        new QuestCreateOrAutoBreakInStarter(questId, difficulty, deck.RoleType, deck.DeckId, allowBreakIn, party.PlayerPosition, companions, null).StartQuest(null).Subscribe();
    }

    /// <summary>Waits until the party can fight in a wave, and reads on through whatever is said before.</summary>
    protected static void ReachWave(int number) =>
        PlayQuestUntil(() => Battle.CurrentWave.Value.WaveNo == number && Battle.State.Value == QuestBattleFieldState.Battle);

    /// <summary>As <see cref="WinFight"/>, and waits until the battle's scene has gone.</summary>
    protected void WinQuest()
    {
        var battle = Battle;
        WinFight();
        PlayQuestUntil(() => battle.IsDisposed);
    }

    /// <summary>Lets the running quest battle fight itself to victory. Auto would lose some, so the party hits harder.</summary>
    protected void WinFight()
    {
        var battle = Battle;
        FightOnAuto();
        if (game.IsServing && Server.Get<BattleFields>().Find<QuestField>(battle.BattleFieldId) is { } field)
        {
            field.Do(() => Array.ForEach([.. field.Simulation.Players], static player => player.Status.Attack *= 10));
        }

        PlayQuestUntil(() => battle.IsClearOrGameOver.Value);
        Assert.True(battle.IsBattleWinning(), "The battle was lost.");
    }

    protected static void FightOnAuto()
    {
        PlayQuestUntil(static () => Battle.CurrentPlayer.IsAuto.Value || Battle.IsClearOrGameOver.Value || (Battle.State.Value == QuestBattleFieldState.Battle && Offers("auto")));
        if (!Battle.CurrentPlayer.IsAuto.Value && !Battle.IsClearOrGameOver.Value)
        {
            Tap("auto");
        }
    }

    /// <summary>Waits for something in a quest battle, and taps away episodes and tips.</summary>
    protected static void PlayQuestUntil(Func<bool> hasHappened, [CallerArgumentExpression(nameof(hasHappened))] string what = "")
    {
        for (var waited = 0f; !Engine.Player.Play(hasHappened, 1); waited++)
        {
            Assert.True(waited < LongestBattle, $"This never happened: {what}. The battle is in the state {QuestBattleField.Current?.State.Value}.");
            if (QuestBattleField.Current is { IsDisposed: false } battle && (battle.IsEpisodeTime.Value || battle.IsClearOrGameOver.Value) && Array.Find(["next", "understood"], Offers) is { } way)
            {
                Tap(way);
            }
        }
    }

    /// <summary>Where a finger meets a member of the running battle.</summary>
    protected static Vector2 PointOf(BattleMember member)
    {
        var field = The<BattleFieldPresenterBase>();
        var point = field.FieldCamera.WorldToScreenPoint(field.Transform.TransformPoint(new(field.Find(member.Id)!.InitialCenter, 0)));
        return new(point.X, point.Y);
    }

    /// <summary>Has a second person confirm whatever a battle asks of them.</summary>
    /// <param name="questions">What the hub asks.</param>
    /// <param name="confirm">The hub's call for the answer.</param>
    /// <returns>The questions so far.</returns>
    protected static ConcurrentQueue<T> Confirm<T>(StreamingResult<T> questions, Func<T, UnaryResult<Unit>> confirm)
    {
        var asked = new ConcurrentQueue<T>();
        questions.Subscribe(question =>
        {
            asked.Enqueue(question);
            confirm(question).Reply.Subscribe(static _ => { }, static error => Diary.Note($"refused: {error.Message}"));
        });
        Await(questions.Opened);
        return asked;
    }

    /// <summary>Drops a battle's connection. It comes back by itself.</summary>
    protected static void Cut(BattleEngineChannel channel) => ContextOf(channel).Dispose();

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "context")]
    private static extern ref ChannelContext ContextOf(BattleEngineChannel channel);
}
