using System.Reactive;
using System.Reactive.Linq;
using Talmet.Quorin.Components.UI.Animation;
using Talmet.Quorin.Components.UI.Controls;
using Talmet.Quorin.Scene;

namespace Gallery.Shows;

internal class WalkPage : TalmetSceneBase
{
    private static INavigationService Service => NavigationService.Current;

    public override void Initialize(Unit argument)
    {
    }

    public override IObservable<Unit> OnCompletedLoadLevel()
    {
        GetComponentInChildren<Canvas>(true)!.SceneObject.AddComponent<CanvasGroup>();
        foreach (var button in GetComponentsInChildren<Button>(true))
        {
            button.OnClick.Add(() => Answer(button.Name));
        }

        return base.OnCompletedLoadLevel();
    }

    public override IObservable<Unit> OnEnter(bool stayVisible, NavigationOptions options) => stayVisible ? Observable.ReturnUnit() : Fade(0, 1);

    public override IObservable<Unit> OnLeave(bool stayVisible, NavigationOptions options) => stayVisible ? Observable.ReturnUnit() : Fade(1, 0);

    protected override IObservable<Unit> OnApplicationStart()
    {
        PopupService.Current.BlackoutProvider = new SceneObject("blackout").AddComponent<Blackout>();
        return Observable.ReturnUnit();
    }

    private static void Answer(string button)
    {
        switch (button)
        {
            case "WalkShop":
                Service.NavigateAsync(new Args(button));
                break;
            case "WalkMist":
                Service.NavigateAsync(new Args(button)).Subscribe(static _ => { }, static error => Ask("WalkNotice", error.Message));
                break;
            case "WalkQuestion" or "WalkWarning":
                Ask(button, null);
                break;
            default:
                Service.NavigateBackAsync(button == "Yes");
                break;
        }
    }

    private static void Ask(string popup, string? text) => Service.NavigateWithWaitResultAsync<bool>(new Args(popup, text), true);

    private IObservable<Unit> Fade(float from, float to)
    {
        var fade = TweenCanvasGroupAlpha.Add(GetComponentInChildren<CanvasGroup>(true)!.SceneObject, 0.2f, to);
        fade.value = from;
        return fade.OnCompleteAsObservable();
    }

    private sealed class Args : SceneArgsBase
    {
        public Args(string scene, string? text = null)
            : base(scene) => Arg = text;
    }
}

internal sealed class WalkPopup : WalkPage, IPopup
{
    private Canvas Canvas => GetComponentInChildren<Canvas>(true)!;

    public override void Show()
    {
        base.Show();
        if (RawArg is string text)
        {
            GetComponentsInChildren<TextElement>(true).First(element => element.Name == "body").Text = text;
        }
    }

    public override IObservable<Unit> OnEnter(bool stayVisible, NavigationOptions options)
    {
        if (!stayVisible)
        {
            PopupService.Current.Push(this);
        }

        return base.OnEnter(stayVisible, options);
    }

    public override IObservable<Unit> OnLeave(bool stayVisible, NavigationOptions options)
    {
        if (!stayVisible)
        {
            PopupService.Current.Pop();
        }

        return base.OnLeave(stayVisible, options);
    }

    public void SetOrder(int order) => Canvas.SortingOrder = order;

    public void Suspend() => Hide();

    public void Resume() => Show();
}

internal sealed class Blackout : ScriptComponent, IPopupBlackoutProvider
{
    public bool IsActive
    {
        get => SceneObject.ActiveSelf;
        set => SceneObject.SetActive(value);
    }

    public int Order
    {
        get => GetComponent<Canvas>()!.SortingOrder;
        set => GetComponent<Canvas>()!.SortingOrder = value;
    }

    protected override void OnAwake()
    {
        AddComponent<Canvas>();
        AddComponent<GraphicRaycaster>();
        var dark = new SceneObject("dark", typeof(Image));
        dark.Transform.SetParent(Transform, false);
        dark.GetComponent<Image>()!.Color = Color.Parse("#1B174699");
        ((RectTransform)dark.Transform).SizeDelta = Screen.Size;
        SceneObject.SetActive(false);
    }
}
