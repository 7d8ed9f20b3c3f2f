using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Areas.Tutorial.Scripts;

/// <summary>Shows one picture after the other while the player waits. A tap brings the next at once.</summary>
public sealed class LoadingImageSwitcher : ScriptComponent
{
    private const float ShownSeconds = 7;
    private const float FadeSeconds = 1;

    private readonly SerialDisposable show = new();
    private bool isFading;
    private int index;

    [Stored]
    public Sprite[] Images { get; set; } = [];

    [Stored]
    public ImageElement TargetImage { get; set; } = null!;

    [Stored]
    public Button ImageChangeButton { get; set; } = null!;

    public void StartAutoSwitchImage()
    {
        show.AddTo(this);
        ImageChangeButton.OnClickAsObservable().Where(_ => !isFading).Subscribe(_ => SwitchNextImage(0)).AddTo(this);
        SwitchNextImage(ShownSeconds);
    }

    /// <summary>Lets the present picture go with its frame, and brings no other.</summary>
    public IObservable<Unit> EndAsync()
    {
        show.Dispose();
        var frame = ImageChangeButton.GetComponent<CanvasGroup>()!;
        return ObservableEasing.EaseOutCubic(FadeSeconds).Do(done => frame.Alpha = 1 - done).TakeLast(1).ToUnit();
    }

    private void SwitchNextImage(float delay) => show.Disposable = Observable.Timer(delay)
        .Do(_ => isFading = true)
        .SelectMany(_ => Fade(static done => 1 - done))
        .Do(_ => TargetImage.Sprite = Images[++index % Images.Length])
        .SelectMany(_ => Fade(static done => done))
        .Subscribe(_ =>
        {
            isFading = false;
            SwitchNextImage(ShownSeconds);
        });

    private IObservable<float> Fade(Func<float, float> alpha) =>
        ObservableEasing.EaseOutCubic(FadeSeconds).Do(done => TargetImage.Source!.Color = new(1, 1, 1, alpha(done))).TakeLast(1);
}
