using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Data.Scene;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.UI.Animations;
using Solvane.Share.Responses.Scene;
using Solvane.Share.Responses.User;
using Talmet.Core;
using Talmet.Quorin.Diagnostics;

namespace Solvane.Quorin.Areas.Camp.Scenes;

/// <summary>
/// A screen of the hub. It says which of the parts that hub screens share it wants, and what they show: header or mini header,
/// footer, title bar. Parts that the next screen wants too stay where they are.
/// </summary>
public abstract class CampSceneBase : SolvaneSceneBase
{
    // As they were when the screen came, so that it hides what it showed.
    private bool useHeader;
    private bool useFooter;
    private bool useTitlebar;

    /// <summary>The footer's button that is lit.</summary>
    public abstract CampTopLevelScene TopLevelScene { get; }

    public virtual bool HasHeader => true;

    public virtual bool IsMiniHeader => false;

    public virtual bool HasFooter => true;

    public virtual bool HasFooterButtons => true;

    public virtual bool HasFooterHint => true;

    /// <summary>Whether somebody waits for the screen's answer. Nothing in the footer leads away from them.</summary>
    public bool OwesAnswer { get; private set; }

    public virtual bool HasTitlebar => true;

    public virtual bool HasBackButton => HasTitlebar;

    public virtual bool UseDefaultTransitionAnimation => true;

    /// <summary>Where the count of the total power stands if something else is in the place of the title bar.</summary>
    public virtual Thickness? PlaceForPower => null;

    /// <summary>Whether the title bar offers a way back though there is no screen to return to.</summary>
    public virtual bool CanGlobalBackIfEmptySceneStack => WayOut is not null;

    /// <summary>Whether the screen draws its own back button.</summary>
    public virtual bool HasUniqueBackButton => false;

    public override IEnumerable<SceneArgsBase> RequiredScenes => base.RequiredScenes.Append(new CampCommonSceneArgs());

    /// <summary>Where the way back leads if there is no screen to return to.</summary>
    protected virtual SceneArgsBase? WayOut => null;

    /// <summary>What decides over the layout of the common parts.</summary>
    private static (bool, bool, bool, bool) PartStates =>
        (Titlebar.Instance.IsActive.Value, Header.Instance.IsActive.Value, Footer.Instance.IsActive.Value, Footer.Instance.HasButtons.Value);

    private HeaderBase HeaderInUse => IsMiniHeader ? MiniHeader.Instance : Header.Instance;

    private SceneMasterResponse? Master => SceneMasterCache.BySceneName.GetValueOrDefault(SceneName);

    public static void EnableGlobalBack() => IsBackOpen = true;

    /// <summary>Keeps the player on every screen.</summary>
    public static void DisableGlobalBack() => IsBackOpen = false;

    /// <summary>Tells the parts that screens share what this one wants of them, before anything else hides them.</summary>
    internal void Reserve(NavigationOptions options, bool isComing)
    {
        if (isComing && !options.HasFlag(NavigationOptions.NavigateBack))
        {
            OwesAnswer = options.HasFlag(NavigationOptions.WaitResult);
        }

        (useTitlebar, useHeader, useFooter) = (HasTitlebar, HasHeader, HasFooter);
        if (useHeader)
        {
            HeaderInUse.Reserve();
        }

        if (useFooter)
        {
            Footer.Instance.Reserve();
        }
    }

    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        var before = PartStates;
        IObservable<Unit>[] parts = [.. ShowParts(options)];
        if (PartStates != before)
        {
            CampCommonScene.Instance?.CommonPartsHost.InvalidateConvert(true);
        }

        Array.ForEach(UISystems, static system => system.InvalidateConvert(true));
        LayoutScheduler.Instance.Layout("Before CampScene EnterAnimation");

        var badges = useFooter ? FetchBadges() : Observable.Empty<FooterBadgeStatusResponse>();
        var entered = base.Enter(options).MonitorExcessRunningTime($"{nameof(SolvaneSceneBase)}.{nameof(Enter)}");
        var animated = Observable.WhenAll(GetEnterAnimations(options)).MonitorExcessRunningTime(nameof(GetEnterAnimations));
        return Observable.WhenAll([entered, .. parts, animated])
            .Do(_ => badges.Subscribe(Footer.Instance.UpdateBadges).AddTo(ActiveTimeDisposables));
    }

    public override IObservable<Unit> Leave(NavigationOptions options)
    {
        IObservable<Unit>[] parts = [.. HideParts(options)];
        var left = base.Leave(options).MonitorExcessRunningTime($"{nameof(SolvaneSceneBase)}.{nameof(Leave)}");
        var animated = Observable.WhenAll(GetLeaveAnimations(options)).MonitorExcessRunningTime(nameof(GetLeaveAnimations));
        return Observable.WhenAll([left, .. parts, animated]);
    }

    /// <summary>Starts the screen's music. The navigation calls it when the screen comes.</summary>
    public virtual void PlayBgm()
    {
        if (Master is { BgmName.Length: > 0 } master)
        {
            SolvaneAudioPlayer.ResetCategoryVolume(Category.Bgm, 0.5f);
            SolvaneAudioPlayer.Music.Play(master.BgmName);
        }
    }

    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => IsBackOpen && CanGlobalBackCore()
        ? SceneShared.TriggerBroker.Publish(GlobalBackInvoked).SelectMany(_ => GoBackAsync())
        : Observable.ReturnUnit();

    /// <summary>Leads to the last screen, or out.</summary>
    /// <param name="answer">For whoever waits there.</param>
    protected IObservable<Unit> GoBackAsync(object? answer = null) =>
        NavigationService.Current.SceneStack.Count > 0 ? NavigationService.Current.NavigateBackAsync(answer).ToUnit() : GoOutAsync();

    protected virtual IObservable<Unit> GoOutAsync() =>
        WayOut is { } way ? NavigationService.Current.NavigateAsync(way, SceneStackOperation.Clear, behaveAsBack: true) : Observable.ReturnUnit();

    protected override bool CanGlobalBackCore() => HasBackButton || HasUniqueBackButton;

    protected virtual string? GetSceneTitleCore() => Master is { } master ? master.SceneTitle : " ";

    protected virtual string[] GetSceneHintCore() =>
        Master is { } master && SceneHintMasterCache.BySceneHintSetId.TryGetValue(master.SceneHintSetId, out var hints)
            ? hints.GetHintText(SystemClock.Now)
            : [" "];

    protected virtual Sprite? GetTitlebarBackgroundCore() => null;

    protected virtual Sprite? GetTitlebarBackButtonCore() => null;

    /// <summary>The help article about the screen.</summary>
    protected virtual int GetSceneArticleCore() => Master?.ArticleId ?? 0;

    protected virtual IEnumerable<IObservable<Unit>> GetEnterAnimations(NavigationOptions options) =>
        Animate(options, NavigationOptions.EnterImmediate, "Next");

    protected virtual IEnumerable<IObservable<Unit>> GetLeaveAnimations(NavigationOptions options) =>
        Animate(options, NavigationOptions.LeaveImmediate, "Current");

    /// <summary>The call starts now, beside everything else, and its failure costs only the badges.</summary>
    private static IObservable<FooterBadgeStatusResponse> FetchBadges()
    {
        var badges = new AsyncSubject<FooterBadgeStatusResponse>();
        Footer.Instance.FetchBadgeStasusesAsync().OrNothing().Subscribe(badges);
        return badges;
    }

    private IEnumerable<IObservable<Unit>> ShowParts(NavigationOptions options)
    {
        if (useTitlebar)
        {
            yield return Titlebar.Instance.Show(
                new(GetSceneTitleCore(), GetTitlebarBackgroundCore(), GetTitlebarBackButtonCore(), GetSceneArticleCore(), IsAtTop: !useHeader), options);
        }

        if (useHeader)
        {
            Header.Instance.IsEnable.Value = !IsMiniHeader;
            MiniHeader.Instance.IsEnable.Value = IsMiniHeader;
            yield return HeaderInUse.Show(options);
        }

        if (useFooter)
        {
            yield return Footer.Instance.Show(new(HasFooterButtons && !OwesAnswer, HasFooterHint, GetSceneHintCore()), options);
        }
    }

    private IEnumerable<IObservable<Unit>> HideParts(NavigationOptions options)
    {
        if (useTitlebar)
        {
            yield return Titlebar.Instance.Hide(options);
        }

        if (useHeader)
        {
            yield return Header.Instance.Hide(options);
            yield return MiniHeader.Instance.Hide(options);
        }

        if (useFooter)
        {
            yield return Footer.Instance.Hide(options);
        }
    }

    private IEnumerable<IObservable<Unit>> Animate(NavigationOptions options, NavigationOptions immediate, string side)
    {
        if (!UseDefaultTransitionAnimation || (options & (NavigationOptions.KeepCurrent | immediate)) != 0)
        {
            return [];
        }

        var way = options.HasFlag(NavigationOptions.NavigateBack) ? "Back" : "Normal";
        var animations = CampAnimationHelper.GetAnimations($"CampUITransition{way}.{side}");
        return from root in UISystems.Select(static system => system.RootElement).OfType<UIElement>()
               from animation in animations
               select animation.Play(root);
    }
}
