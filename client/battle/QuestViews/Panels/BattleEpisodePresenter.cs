using Solvane.Quorin.Areas.Battle.Scripts.Effect;
using Solvane.Quorin.Areas.Battle.Scripts.Quest;
using Solvane.Quorin.Features.Audio;
using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Areas.Battle.Presenters.Quest;

/// <summary>Lets an episode's enemy step forward, then shows its lines.</summary>
public sealed class BattleEpisodePresenter : SolvanePresenterBase<QuestBattleField>
{
    private const float WalkSeconds = 1;
    private const float PauseSeconds = 1.5f;
    private const float GrowSeconds = 0.3f;

    [Stored]
    private QuestBattleFieldPresenter _fieldPresenter = null!;

    /// <summary>They make way for the episode.</summary>
    [Stored]
    public UIElement[] HiddenPanels { get; private set; } = [];

    [Stored]
    public UIElement EpisodeBasePanel { get; private set; } = null!;

    [Stored]
    public BattleEpisodeMessagePresenter MessagePresenter { get; private set; } = null!;

    [Stored]
    public Button NextButton { get; private set; } = null!;

    public override void Initialize(QuestBattleField field, SceneSharedParameters sceneShared)
    {
        var episode = field.BattleEpisde;
        var isOpen = episode.ExistsBattleEpisode
            .Select(exists => exists ? EnterAsync(field).Select(static _ => true) : Observable.Return(false))
            .Switch()
            .ToReadOnlyReactiveProperty()
            .AddTo(LifetimeDisposables);
        isOpen.SubscribeToShow(EpisodeBasePanel).AddTo(LifetimeDisposables);
        isOpen.CombineLatest(episode.CurrentSeq, (isShown, _) => isShown ? episode.CurrentMessage : null)
            .OfType<BattleEpisodeMessage>().Subscribe(MessagePresenter.Type).AddTo(LifetimeDisposables);
        episode.BgmName.Where(static name => name.Length > 0).Subscribe(field.CurrentQuestBattleBgmNameSubject.OnNext).AddTo(LifetimeDisposables);
        Array.ForEach(HiddenPanels, panel => field.QuestVisual.ShowMenuButton.SubscribeToShowInPlace(panel).AddTo(LifetimeDisposables));
        NextButton.SubscribeEachClick(sceneShared.CanUserInput, () => Next(episode)).AddTo(LifetimeDisposables);
    }

    /// <summary>The first tap completes the line, the second goes on.</summary>
    private static IObservable<Unit> Next(BattleEpisode episode)
    {
        if (episode.CurrentMessage is { IsMessageEnd.Value: false } message)
        {
            message.Skip();
        }
        else if (episode.CurrentMessage is not null)
        {
            episode.UpdateNext();
        }

        return Observable.ReturnUnit();
    }

    private static IObservable<Unit> Tween(float seconds, Action<float> step) => ObservableEasing.EaseOutQuad(seconds).Do(step).LastOrDefaultAsync().ToUnit();

    private IObservable<Unit> EnterAsync(QuestBattleField field)
    {
        if (_fieldPresenter.EnemyParty.Enemies.FirstOrDefault(view => view.Position == field.BattleEpisde.MainEnemyPosition.Value) is not { } speaker)
        {
            return Observable.ReturnUnit();
        }

        var body = speaker.Transform;
        if (field.CurrentWave.Value.IsEnd)
        {
            var (from, to) = (body.Position, _fieldPresenter.MainEnemyCharacterPosition.Transform.Position);
            return Tween(WalkSeconds, progress => body.Position = Vector3.Lerp(from, to, progress));
        }

        speaker.SceneObject.SetActive(true);
        if (speaker.EntranceType != EnemyEntranceType.Summon)
        {
            return Observable.Timer(PauseSeconds).ToUnit();
        }

        var height = body.LocalScale.Y;
        return Observable.WhenAll(
            Tween(GrowSeconds, progress => body.ScaleLocal(y: height * progress)),
            speaker.CreateVisualEffect(BattleEffectAssets.Enemy("VfxSummonEnemy"), flip: true).SelectMany(static effect =>
            {
                SolvaneAudioPlayer.SE.Play("SE_6015");
                effect.Show();
                return effect.Value.EndAsync();
            }));
    }
}
