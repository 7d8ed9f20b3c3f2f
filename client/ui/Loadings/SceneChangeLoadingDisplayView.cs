using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Features.UI.Loadings;

/// <summary>The cover itself.</summary>
public class SceneChangeLoadingDisplayView : ScriptComponent
{
    private const float Faint = 0.25f;
    private const float Duration = 0.125f;

    /// <summary>The canvas of the cover, with a canvas group.</summary>
    [Stored]
    public Canvas Canvas { get; set; } = null!;

    [Stored]
    public SceneObject? LoadingIndicator { get; set; }

    public bool IsShow { get; private set; }

    public bool IsDense => Group.Alpha == 1;

    private CanvasGroup Group => Canvas.GetComponent<CanvasGroup>()!;

    /// <summary>One that was just about to fade out goes on from there, or what lies below would flash up.</summary>
    public IObservable<Unit> ShowAsync() => Fade(true, Group.Alpha, 1);

    public IObservable<Unit> HideAsync() => Fade(false, 1, Faint);

    protected override void OnAwake() => (Canvas.WorldCamera, Group.Alpha) = (CommonCamera.Instance.OverlapCamera, Faint);

    private IObservable<Unit> Fade(bool isShow, float from, float to)
    {
        IsShow = isShow;
        LoadingIndicator.Alive()?.SetActive(isShow);
        var tween = TweenCanvasGroupAlpha.Add(Canvas.SceneObject, Duration, to);
        tween.From = from;
        tween.IgnoreTimeScale = true;

        // Whoever opens something in the next frame still finds the cover dense, and what lies below doesn't flash up.
        tween.SkipFirstFrame = !isShow;
        return tween.OnCompleteAsObservable();
    }
}
