using Solvane.Quorin.Features.UI.EngineUI;

namespace Solvane.Quorin.Areas.Shared.Presenters;

/// <summary>How a message comes and goes, in steps of 30 milliseconds.</summary>
public class FloatingMessagePresenterArgs
{
    public int FadeInFrame { get; set; } = 3;

    public int FadeOutFrame { get; set; } = 3;

    public int ShowFrame { get; set; } = 30;

    /// <summary>The way back from where the message ends to its own place, where it begins.</summary>
    public Vector3 Move { get; set; } = new(0, -20, 0);
}

/// <summary>A few words that rise, stay for a second and go.</summary>
public class FloatingMessagePresenter : SolvanePresenterBase<FloatingMessagePresenterArgs>
{
    private const double StepSeconds = 0.03;

    private readonly SerialDisposable sequence = new();
    private FloatingMessagePresenterArgs? settings;
    private GraphicGroup group = null!;
    private Vector3 basePosition;

    [Stored]
    public UIElement RootElement { get; set; } = null!;

    [Stored]
    public TextElement MessageText { get; set; } = null!;

    public override void Initialize(FloatingMessagePresenterArgs presenterArgument, SceneSharedParameters sceneShared)
    {
        group = RootElement.SceneObject.GetOrAddComponent<GraphicGroup>();
        basePosition = RootElement.Transform.LocalPosition;
        sequence.AddTo(LifetimeDisposables);
        settings = presenterArgument;
    }

    /// <summary>Shows a message at once in place of the last one, which comes again if there is none.</summary>
    public void Show(string? message)
    {
        if (settings is null)
        {
            return;
        }

        MessageText.Text = message ?? MessageText.Text;
        var steps = settings.FadeInFrame + settings.ShowFrame + settings.FadeOutFrame;
        Place(1, 0);
        sequence.Disposable = Observable.Interval(StepSeconds).Take(steps).Subscribe(step => Step((int)step, steps), () =>
        {
            RootElement.Visibility.Value = Visibility.Hidden;
            Place(1, 0);
        });
    }

    private void Step(int step, int steps)
    {
        if (step == 1)
        {
            RootElement.Visibility.Value = Visibility.Visible;
        }

        var risen = Math.Min((float)step / settings!.FadeInFrame, 1);
        Place(risen, Math.Min(risen, (float)(steps - step) / settings.FadeOutFrame));
    }

    private void Place(float risen, float alpha)
    {
        RootElement.Transform.LocalPosition = basePosition - (settings!.Move * risen);
        group.SetColor(Color.White.WithAlpha(alpha), isGrayscale: false);
    }
}
