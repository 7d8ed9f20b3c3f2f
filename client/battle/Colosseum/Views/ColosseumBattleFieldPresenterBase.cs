using Solvane.Quorin.Areas.Battle.Components.Colosseum;
using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.Battle.Scripts.BrokerEvents;
using Solvane.Quorin.Areas.Battle.Scripts.Colosseum;
using Solvane.Quorin.Areas.Battle.Scripts.Colosseum.BrokerEvents;
using Solvane.Quorin.Areas.Battle.Scripts.Quest.BrokerEvents;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Share.HubResponses.Battle;

namespace Solvane.Quorin.Areas.Battle.Presenters.Colosseum;

/// <summary>The arena, with the shows at a battle's start and its end. Each kind of battle adds who stands on the left.</summary>
public abstract class ColosseumBattleFieldPresenterBase<TField, TFrameResponse> : BattleFieldPresenterBase
    where TField : ColosseumBattleField<TField, TFrameResponse>
    where TFrameResponse : class, IBattleFrameResponse
{
    private const float StartSeconds = 3;
    private const float WinSeconds = 5;
    private const float LoseSeconds = 4;

    [Stored]
    public ColosseumBattleFrontEffect FrontEffect { get; private set; } = null!;

    [Stored]
    public ColosseumBattleBackgroundEffect BackgroundEffect { get; private set; } = null!;

    public TField BattleField { get; private set; } = null!;

    public override BattleField Model => BattleField;

    /// <summary>The parties that run in at the opening, each with the root that carries it.</summary>
    protected virtual IEnumerable<(PlayerPartyPresenter Party, SceneObject Root)> Runners => [(PlayerParty, BackgroundEffect.PlayerAvatarRoot)];

    /// <summary>The view builds itself when the model asks for it.</summary>
    public void RegisterInitialize(TField argument, SceneSharedParameters sceneShared, LoadingDisplay loadingDisplay)
    {
        BattleField = argument;
        Answer<CreateFieldEventArgs>(() => InitializeAsync(sceneShared));
        Answer<BattleStartEventArgs>(() => OnBattleStart(loadingDisplay));
        Answer<GameClearEventArgs>(OnGameClear);
        Answer<GameOverEventArgs>(OnGameOver);

        // One who was slow to load finds the fight going on without an opening.
        argument.IsBattleStarted.WhenTrue().Merge(argument.IsClearOrGameOver.WhenTrue()).Take(1).SelectMany(_ => loadingDisplay.Hide()).Subscribe().AddTo(LifetimeDisposables);
        argument.IsMessageBrokerSubscribed.Value = true;
    }

    protected abstract IObservable<Unit> InitializeOpponentsAsync();

    /// <summary>Those who don't run in are out of sight until it is their turn.</summary>
    protected virtual void HideOpponents()
    {
    }

    protected virtual IObservable<Unit> AppearOpponentsAsync() => Observable.ReturnUnit();

    protected virtual void OnOutcome() => BattleField.BattleVisual.UpdateOperationPanelVisiblity(false);

    private IObservable<Unit> InitializeAsync(SceneSharedParameters sceneShared)
    {
        InitializeStage(sceneShared);
        return LoadStageAsync(BattleField.BattleVisual.Background.LoadAsync(), BattleField.MyParty)
            .SelectMany(_ => Observable.WhenAll(InitializeOpponentsAsync(), BackgroundEffect.InitializeAsync(BattleField.BackgroundAssetId)))
            .Do(_ =>
            {
                Background.HideInvisibles();
                ObserveModel();
            });
    }

    /// <summary>It goes on to its end even if the battle no longer waits for it.</summary>
    private IObservable<Unit> OnBattleStart(LoadingDisplay loadingDisplay)
    {
        Background.SceneObject.SetActive(false);
        HideOpponents();
        foreach (var (party, root) in Runners)
        {
            SetPlayerPartyFieldUIVisible(party, false);
            party.Transform.SetParent(root.Transform, false);
            party.DashAll();
        }

        Model.SwitchSkillReserve(true);
        return loadingDisplay.Hide().LastOrDefaultAsync().SelectMany(_ => BackgroundEffect.PlayStartZoom()).Do(_ =>
        {
            foreach (var (party, _) in Runners)
            {
                party.Transform.SetParent(Transform, false);
                SetPlayerPartyFieldUIVisible(party, true);
                party.ActionAll(static action => action.Default(true));
            }

            BackgroundEffect.Remove();
            Background.SceneObject.SetActive(true);
        }).SelectMany(_ => AppearOpponentsAsync()).Do(_ =>
        {
            FrontEffect.PlayBattleStart();
            PlayerParty.PlayVoice(PlayerPartyPresenter.BattleVoiceMode.Host, BattleVoice.QuestStart);
        }).Delay(StartSeconds).TakeUntilDestroyed(this).PublishLast().AutoConnect();
    }

    private IObservable<Unit> OnGameClear()
    {
        OnOutcome();
        CelebrateVictory();
        return Observable.Timer(GameClearWaitSpeachTime).Do(_ => FrontEffect.PlayWin()).Delay(WinSeconds).ToUnit();
    }

    private IObservable<Unit> OnGameOver()
    {
        OnOutcome();
        FrontEffect.PlayLose();
        LamentDefeat();
        return Observable.Timer(LoseSeconds).ToUnit();
    }
}
