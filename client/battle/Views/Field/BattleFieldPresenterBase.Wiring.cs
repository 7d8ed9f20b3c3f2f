using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Areas.Battle.Components.EffectTimelinePlayer;
using Solvane.Quorin.Areas.Battle.Presenters.Message;
using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.Battle.Scripts.Message;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.EnemyCreaation;
using Solvane.Quorin.Features.UI;
using Solvane.Share.HubResponses.Battle;

namespace Solvane.Quorin.Areas.Battle.Presenters;

// The steps by which each kind of battle sets its field up, in the order in which they stand here.
public abstract partial class BattleFieldPresenterBase
{
    private const float ResetFadeSeconds = 0.3f;

    /// <summary>Presents something whenever the model asks for it.</summary>
    protected void Answer<TEvent>(Func<TEvent, IObservable<Unit>?> show)
        where TEvent : notnull => Model.MessageBroker.Register<TEvent>(args => show(args) ?? Observable.ReturnUnit()).AddTo(LifetimeDisposables);

    /// <inheritdoc cref="Answer{TEvent}(Func{TEvent, IObservable{Unit}?})"/>
    protected void Answer<TEvent>(Func<IObservable<Unit>> show)
        where TEvent : notnull => Answer<TEvent>(_ => show());

    /// <summary>Readies the stage and adds the players' party.</summary>
    protected void InitializeStage(SceneSharedParameters sceneShared)
    {
        SceneShared = sceneShared;
        Stage.FadeOutEffect.Initialize(FieldCamera.OrthographicSize);
        Stage.FadeOutEffectForBackground.Initialize(FieldCamera.OrthographicSize);
        Stage.TargetLineEmitter.Initialize();
        LagDetector = new(this);
        CommonCamera.Instance.SetFieldCamera(FieldCamera);
        AddParty(PlayerParty);
    }

    /// <summary>Makes the party's members findable, and gives each that comes its gauges and its place in the order of drawing.</summary>
    protected void AddParty<TMember>(PartyPresenter<TMember> party)
        where TMember : BattleMember
    {
        parties.Add(party.MemberPresenters);
        party.MemberPresenters.ObserveAdd().Subscribe(added =>
        {
            AddFieldUIFor(added.Value);
            SortBattleMemberDrawOrder();
        }).AddTo(LifetimeDisposables);
    }

    /// <summary>Builds the background, the players and the numbers side by side.</summary>
    protected IObservable<Unit> LoadStageAsync(IObservable<SceneObject?> background, Party<Player> players) => Observable.WhenAll(
        background.Do(template =>
        {
            Background = template!.Copy(Transform).GetComponent<BattleBackground>()!;
            Background.Initialize(FieldCamera.OrthographicSize, true);
        }).ToUnit(),
        PlayerParty.InitializeAsync(players, FieldCamera, this),
        Stage.ImageNumberPool.InitializeAsync(OnImageNumberEnd));

    /// <summary>From now on the field shows what the model asks for: timelines, numbers, marks, fades and the ticker.</summary>
    protected void ObserveModel()
    {
        var visual = Model.Visual;
        EffectTimelinePlayer.PlayAll(this).AddTo(LifetimeDisposables);
        ObserveFeed();
        visual.IsFieldCameraActive.Subscribe(FieldCameraSetActiveApply).AddTo(LifetimeDisposables);
        visual.OnImageNumberRequestedAsObservable.Subscribe(OnImageNumberRequested).AddTo(LifetimeDisposables);
        visual.OnWeakRequestedAsObservable.Subscribe(OnWeakRequested).AddTo(LifetimeDisposables);
        visual.OnRegistRequestedAsObservable.Subscribe(OnRegistRequested).AddTo(LifetimeDisposables);
        visual.OnMissRequestedAsObservable.Subscribe(OnMissRequested).AddTo(LifetimeDisposables);
        ObserveFades(Stage.FadeOutEffect, visual.OnFadeOutRequestedAsObservable, visual.OnFadeInRequestedAsObservable);
        ObserveFades(Stage.FadeOutEffectForBackground, visual.OnFadeOutForBackgroundRequestedAsObservable, visual.OnFadeInForBackgroundRequestedAsObservable);
        Model.OnBeforeRemoveBattleMember.Subscribe(Stage.TargetLineEmitter.OnBeforeRemovePartyMember).AddTo(LifetimeDisposables);
    }

    /// <summary>Lets each of the model's shouts run across the screen.</summary>
    protected void ObserveShout(ShoutModel shouts)
    {
        var pool = new ViewPool<ShoutPresenter>(Stage.ShoutPoolRoot, Stage.ShoutPresenterTemplate).AddTo(LifetimeDisposables);
        shouts.Message
            .SelectMany(message => pool.GetPooledObject().SelectMany(view => view.Value.PlayShout(message).Do(_ => view.ReturnToPool())))
            .Subscribe().AddTo(LifetimeDisposables);
    }

    /// <summary>Holds the line back until the deed that earned it is seen.</summary>
    protected void BattleFeedResponseToGoisuPointLineFeedPresenter(BattleFeedResponse response, ExecutionOffsetHistory offsetHistory, CurrentPlayer? currentPlayer)
    {
        if (!offsetHistory.IsGoisuPointFeedLinePresenterAttached)
        {
            offsetHistory.SetGoisuPointLineFeedPresenter(Stage.GoisuPointLineFeedPresenter);
            offsetHistory.ObserveTimeline(Model.Visual);
        }

        var message = Term.Battle.BattleFeedFormat.GetTermFormat(response.GoisuId.ToLabelText(), response.Point);
        offsetHistory.SendToGoisuPointFeedLinePresenter(response.ExecutionId, new(message, response.GoisuGrade, response.Point, currentPlayer));
    }

    /// <summary>Called for each deed that the server credits. Unless a kind of battle knows better, it is the user's own.</summary>
    protected virtual void OnBattleFeed(BattleFeedResponse response) =>
        BattleFeedResponseToGoisuPointLineFeedPresenter(response, Model.ExecutionOffsetHistory, Model.CurrentPlayer);

    private void ObserveFeed()
    {
        var line = Stage.GoisuPointLineFeedPresenter;
        line.Initialize(this);
        Model.OnBattleFeedArrived.OfType<BattleFeedResponse>().Delay(BattleFeedDelayTime).Subscribe(OnBattleFeed).AddTo(LifetimeDisposables);
        Model.OnGoisuPointSumUpdated.DistinctUntilChanged().Subscribe(line.UpdateGoisuPointSum).AddTo(LifetimeDisposables);
    }

    private void ObserveFades(FadeOutEffect fade, IObservable<FadeOutParameters> outs, IObservable<FadeInParameters> ins)
    {
        outs.Subscribe(request => fade.FadeOut(request.Color, (float)request.Duration.TotalSeconds)).AddTo(LifetimeDisposables);
        ins.Subscribe(request => fade.FadeIn((float)request.Duration.TotalSeconds)).AddTo(LifetimeDisposables);
        // A timeline that is broken off in between can't take its colour away again.
        Model.Visual.OnResetPlayingTimelineAsObservable.Where(_ => fade.IsShown).Subscribe(_ => fade.FadeIn(ResetFadeSeconds)).AddTo(LifetimeDisposables);
    }

    protected void CelebrateVictory()
    {
        PlayerParty.ActionAll(static action => action.PlayAction(AvatarActionState.Win.StateName(), true));
        PlayerParty.PlayVoice(PlayerPartyPresenter.BattleVoiceMode.Finish, BattleVoice.Win);
        SolvaneAudioPlayer.Music.Play("bgm024");
    }

    protected void LamentDefeat()
    {
        PlayerParty.PlayVoice(PlayerPartyPresenter.BattleVoiceMode.Host, BattleVoice.Lose);
        SolvaneAudioPlayer.Music.Play("bgm023");
    }
}
