using Solvane.Quorin.Features.Input;
using Solvane.Quorin.Features.UI;
using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Areas.Shared.Scenes;

/// <summary>The game's message box. It belongs to the layer of messages, above all screens and popups.</summary>
public class OkCancelPopUpScene : SolvanePopupSceneBase
{
    private const float FadeSeconds = 0.15f;

    private readonly Subject<bool> answers = new();

    [Stored]
    public TextElement Title { get; set; } = null!;

    [Stored]
    public TextElement Body { get; set; } = null!;

    [Stored]
    public Button OkButton { get; set; } = null!;

    [Stored]
    public TextElement OkButtonText { get; set; } = null!;

    [Stored]
    public Button CancelButton { get; set; } = null!;

    [Stored]
    public TextElement CancelButtonText { get; set; } = null!;

    /// <summary>What the player answers: true for OK, false for cancel.</summary>
    internal IObservable<bool> Answers => answers;

    /// <summary>A message may come while a lesson or a navigation lets the player do nothing else, and can be answered all the same.</summary>
    protected override bool HasOwnInput => true;

    private OkCancelPopUpSceneArgs Args => (OkCancelPopUpSceneArgs)RawArg!;

    /// <summary>Covers that hide a change of screens lie below it too.</summary>
    public override void OnCommonCameraApplied() => Array.ForEach(Canvases, static canvas => (canvas.WorldCamera, canvas.Mode) = (CommonCamera.Instance.OverlapCamera, CanvasMode.Overlay));

    /// <summary>The whole box fades in the next time, its shade included.</summary>
    public override void Hide()
    {
        base.Hide();
        Array.ForEach(Canvases, static canvas => canvas.SceneObject.GetOrAddComponent<CanvasGroup>().Alpha = 0);
    }

    public override IObservable<Unit> GlobalBack(GlobalBackType backType)
    {
        Answer(!Args.IsQuestion);
        return Observable.ReturnUnit();
    }

    /// <summary>Comes with a message, which can be answered from then on.</summary>
    internal IObservable<Unit> ComeAsync(OkCancelPopUpSceneArgs args) => Observable.Defer(() =>
    {
        RawArg = args;
        return ActivateNextFrameAsync();
    })
        .SelectMany(_ => AdaptAsync(NavigationOptions.None))
        .SelectMany(_ => InitializeAsync())
        .SelectMany(_ =>
        {
            LayoutScheduler.Instance.Layout(nameof(OkCancelPopUpScene), true);
            Show();
            return Enter(NavigationOptions.None);
        })
        .Do(_ => CanUserInput.Value = true);

    internal IObservable<Unit> GoAsync() => Observable.Defer(() =>
    {
        CanUserInput.Value = false;
        return Leave(NavigationOptions.None);
    }).Do(_ => Hide());

    protected override bool CanGlobalBackCore() => true;

    protected override void InitializeCore()
    {
        OkButton.OnClickAsObservable().Subscribe(_ => Answer(true)).AddTo(LifetimeDisposables);
        CancelButton.OnClickAsObservable().Subscribe(_ => Answer(false)).AddTo(LifetimeDisposables);
    }

    protected override void Fill(Arrival arrival)
    {
        (Title.Text, Body.Text) = (Args.Title ?? "", Args.Body ?? "");
        ShowButton(OkButton, OkButtonText, Args.OkButtonText);
        ShowButton(CancelButton, CancelButtonText, Args.CancelButtonText);
        OkButton.GetComponent<MainButton>()?.enabled = !Args.IsDear;
    }

    /// <summary>It stands above the popups, not among them, and fades with a shade of its own.</summary>
    private protected override void TakePlace(bool isOpen)
    {
        foreach (var canvas in Canvases.Where(static canvas => canvas.IsAlive))
        {
            canvas.SceneObject.GetOrAddComponent<CanvasGroup>();
            TweenCanvasGroupAlpha.Add(canvas.SceneObject, FadeSeconds, isOpen ? 1 : 0).IgnoreTimeScale = true;
        }
    }

    private static void ShowButton(Button button, TextElement label, string? text)
    {
        label.Text = text ?? "";
        button.Show(!string.IsNullOrEmpty(text));
    }

    private void Answer(bool isOk)
    {
        if (CanUserInput.Value)
        {
            answers.OnNext(isOk);
        }
    }
}

/// <summary>The same in red.</summary>
public class OkCancelPopUpRedScene : OkCancelPopUpScene;
