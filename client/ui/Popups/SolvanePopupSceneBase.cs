using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.UI;
using Solvane.Quorin.Features.UI.Animations;
using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Core.Scene;

/// <summary>
/// A scene that lies over others until it answers with a value of the type. Its layout is a root element with the popup in it.
/// </summary>
public abstract class SolvanePopupSceneBase<TReturn> : SolvaneSceneBase, IPopup
{
    private const string PopupLayer = "PopupUI";

    private static readonly Logger Logger = new("SolvanePopupSceneBase");

    private readonly ReactiveProperty<int> sortingOrder = new(0);
    private PopupSceneArgsBase<TReturn>? previousArgs;
    private bool animationsAttached;
    private bool isOpen;
    private Button? cancelButton;
    private Func<IObservable<Unit>>? cancelAction;

    /// <summary>The order of the popup's canvases, for what shall lie right above or below them.</summary>
    public IReadOnlyReactiveProperty<int> SortingOrder => sortingOrder;

    public override IEnumerable<SceneArgsBase> RequiredScenes => base.RequiredScenes.Append(new PopupPresenterSceneArgs());

    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        if (!animationsAttached)
        {
            animationsAttached = true;
            AttachAnimations();
        }

        return base.Enter(options);
    }

    public override IObservable<Unit> OnEnter(NavigationOptions options)
    {
        if (RawArg is not (null or PopupSceneArgsBase<TReturn>))
        {
            throw new InvalidOperationException("ポップアップの戻り値の型が一致していません");
        }

        Open(RawArg as PopupSceneArgsBase<TReturn>);
        return base.OnEnter(options);
    }

    public override IObservable<Unit> OnLeave(NavigationOptions options)
    {
        var left = base.OnLeave(options);
        if (previousArgs?.LeaveAnimations is not null)
        {
            return left.Do(_ => Close());
        }

        Close();
        return left;
    }

    /// <summary>Does what the cancel button does.</summary>
    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => CancelDefault();

    void IPopup.SetOrder(int sortingOrder)
    {
        foreach (var canvas in Canvases.Where(static canvas => canvas.SortingLayerName is "Default" or PopupLayer))
        {
            canvas.SortingOrder = sortingOrder;
            canvas.SortingLayerName = PopupLayer;
        }

        this.sortingOrder.Value = sortingOrder;
    }

    void IPopup.Suspend() => Array.ForEach(Canvases, static canvas => canvas.SceneObject.SetActive(false));

    void IPopup.Resume()
    {
        foreach (var canvas in Canvases.Where(static canvas => canvas.SortingLayerName == PopupLayer))
        {
            canvas.SceneObject.SetActive(true);
            canvas.SortingOrder = sortingOrder.Value;
        }
    }

    /// <summary>Closes the popup with no value. Popups that owe one replace this or name an action with their cancel button.</summary>
    protected virtual IObservable<Unit> CancelDefault() =>
        cancelAction?.Invoke() ?? NavigationService.Current.NavigateBackAsync(Unit.Default).ToUnit();

    /// <summary>Names the button that cancels the popup, which then also answers the back key.</summary>
    protected void RegisterAsDefaultCancelButton(Button cancelButton, Func<IObservable<Unit>>? cancelAction = null)
    {
        if (this.cancelButton.Alive() is not null)
        {
            Logger.Warning("デフォルトのキャンセルボタンはすでに登録されています。新しい登録は無視されます。");
            return;
        }

        (this.cancelButton, this.cancelAction) = (cancelButton, cancelAction);
        cancelButton.SubscribeClick(SceneShared.CanUserInput, CancelDefault).AddTo(LifetimeDisposables);
    }

    protected override bool CanGlobalBackCore() => cancelButton.Alive() is { enabled: true };

    /// <summary>The popup may be hidden or unloaded without a leave, by another navigation or with the whole game.</summary>
    protected override void OnComponentDisabled()
    {
        base.OnComponentDisabled();
        Close();
    }

    private protected virtual void TakePlace(bool isOpen)
    {
        if (isOpen)
        {
            PopupService.Current.Push(this);
        }
        else
        {
            PopupService.Current.Pop();
        }
    }

    private void Open(PopupSceneArgsBase<TReturn>? args)
    {
        if (args?.EnterSoundEffect is { Length: > 0 } cue)
        {
            SolvaneAudioPlayer.SE.Play(cue);
        }

        Observable.NextFrame().Subscribe(_ => GiveFeedback(args)).AddTo(ActiveTimeDisposables);
        if (!isOpen)
        {
            isOpen = true;
            CampNotificationManager.Current.AcquirePendingRequest();
            TakePlace(isOpen: true);
        }

        if (args?.EnterAnimations is not null)
        {
            previousArgs = args;
        }
    }

    private void Close()
    {
        if (isOpen)
        {
            isOpen = false;
            CampNotificationManager.Current.ReleasePendingRequest();
            TakePlace(isOpen: false);
        }
    }

    /// <summary>Whoever opens the popup has the first word.</summary>
    private void GiveFeedback(PopupSceneArgsBase<TReturn>? args)
    {
        var type = args?.GetFeedbackType() ?? PopupFeedbackType.None;
        type = type != PopupFeedbackType.None ? type : GetComponentInChildren<PopupFeedbackSetting>()?.FeedbackType ?? PopupFeedbackType.None;
        if (type != PopupFeedbackType.None)
        {
            UIFeedbackGenerator.Notification((UINotificationFeedbackType)(type - 1));
        }
    }

    private void AttachAnimations()
    {
        if (RawArg is not PopupSceneArgsBase<TReturn> args)
        {
            return;
        }

        foreach (var canvas in Canvases)
        {
            var elements = canvas.SceneObject.Descendants().Where(static item => item.GetComponent<UIElement>() is not null);
            if (elements.ElementAtOrDefault(1) is { } popup)
            {
                Attach(popup, args.EnterAnimations, PopupShow, SceneEnter, SceneBackEnter);
                Attach(popup, args.LeaveAnimations, PopupHide, SceneLeave, SceneBackLeave);
            }
        }
    }

    private static void Attach(SceneObject popup, CampAnimationBase[]? animations, params string[] triggers)
    {
        if (animations is [var first, ..])
        {
            var player = popup.AddComponent<AggregateAnimation>();
            player.AnimationSource = first.SceneObject;
            player.Triggers = triggers;
        }
    }
}

/// <summary>A popup without an answer.</summary>
public abstract class SolvanePopupSceneBase : SolvanePopupSceneBase<Unit>;
