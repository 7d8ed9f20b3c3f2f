using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Character.Presenters.Grow;
using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Areas.Shared.Scenes;

namespace Solvane.Quorin.Areas.Character.Scenes;

/// <summary>
/// A screen on which materials are used up: it asks before rare ones go, lets the lights fly, then shows the result, which a tap skips.
/// </summary>
public abstract class GrowSceneBase : CampSceneBase
{
    [Stored]
    public GrowButton GrowExecButton { get; set; } = null!;

    [Stored]
    public CharacterGrowAnimationPresenter AnimationPresenter { get; set; } = null!;

    /// <summary>Lies over everything during the show.</summary>
    [Stored]
    public Button AnimationOverlayPanel { get; set; } = null!;

    public ReactiveProperty<GrowAnimationState> AnimationState { get; } = new(GrowAnimationState.None);

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.CardJob;

    public override bool HasHeader => false;

    protected CharacterGrowManager Manager => field ??= new();

    protected abstract bool CanGrow { get; }

    protected abstract bool UsesRareMaterial { get; }

    /// <summary>Ends when the result begins to show. After a refusal or a failure the screen is free again.</summary>
    public IObservable<Unit> ExecuteGrow() => ConfirmAsync().Where(static isOk => isOk).SelectMany(_ =>
    {
        AnimationState.Value = GrowAnimationState.ForcedProcess;
        var hasGrown = false;
        return Observable.Defer(GrowAsync)
            .Do(_ =>
            {
                hasGrown = true;
                Finish().Subscribe().AddTo(LifetimeDisposables);
            })
            .Ensure(() => AnimationState.Value = hasGrown ? AnimationState.Value : GrowAnimationState.None);
    });

    protected static HomingLightEffectType GetStrength(long amount, long midium, long high) =>
        amount < midium ? HomingLightEffectType.Low : amount < high ? HomingLightEffectType.Midium : HomingLightEffectType.High;

    protected static IObservable<bool> AskAsync(Enum title, Enum body, Enum ok, Enum? cancel = null) => NavigationService.Current
        .PopupAsync<bool>(
            new OkCancelPopUpSceneArgs { Title = title.GetTerm(), Body = body.GetTerm(), OkButtonText = ok.GetTerm(), CancelButtonText = cancel?.GetTerm(), IsDear = cancel is not null });

    protected override bool CanGlobalBackCore() => base.CanGlobalBackCore() && AnimationState.Value == GrowAnimationState.None;

    protected void InitializeShow(IEnumerable<Component> materialPlaces)
    {
        AnimationPresenter.Initialize(new() { MaterialPositionPanels = [.. materialPlaces.Select(static place => place.GetComponent<PanelBase>()!)] }, SceneShared);
        BindClick(GrowExecButton.Button, ExecuteGrow);
        AnimationState.Select(static state => state != GrowAnimationState.None).SubscribeToShow(AnimationOverlayPanel).AddTo(LifetimeDisposables);
    }

    /// <summary>Asks the server and lets the lights fly.</summary>
    protected abstract IObservable<Unit> GrowAsync();

    /// <summary>Gives its value when all is shown.</summary>
    protected abstract IObservable<Unit> ShowResultAsync();

    protected virtual IObservable<Unit> SkipResultAsync() => Observable.ReturnUnit();

    /// <summary>Makes the screen show how things are now.</summary>
    protected abstract IObservable<Unit> ApplyResultAsync();

    /// <summary>What the player is told when the show is over.</summary>
    protected virtual IObservable<Unit> AfterGrowAsync() => Observable.ReturnUnit();

    private IObservable<bool> ConfirmAsync() => CanGrow && UsesRareMaterial
        ? AskAsync(Term.Character.GrowConfirm, Term.Character.WarnSelectRareMaterial, Term.Character.LabelGrowExecute, Term.Shared.Cancel)
        : Observable.Return(CanGrow);

    private IObservable<Unit> Finish()
    {
        AnimationState.Value = GrowAnimationState.CancelableProcess;
        return ShowResultAsync().Select(static _ => false)
            .Amb(AnimationOverlayPanel.OnClickAsObservable().Select(static _ => true))
            .Take(1)
            .Do(_ => AnimationState.Value = GrowAnimationState.ForcedProcess)
            .SelectMany(isSkipped => isSkipped ? SkipResultAsync() : Observable.ReturnUnit())
            .SelectMany(_ => ApplyResultAsync())
            .Do(_ => AnimationState.Value = GrowAnimationState.None, _ => AnimationState.Value = GrowAnimationState.None)
            .SelectMany(_ => AfterGrowAsync());
    }
}
