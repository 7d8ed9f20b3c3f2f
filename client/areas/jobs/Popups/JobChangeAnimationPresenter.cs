/*
 * Flies copies of the two avatar pictures from where they stand to the middle of the result
 * presenter, growing and darkening on the way, while that presenter plays its own show. PlayAsync
 * starts all three together, and the caller gets only the observable of the result.
 */
using Solvane.Quorin.Features.UI;
using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Areas.Job.Scenes;

using Solvane.Quorin.Areas.Job.Scripts;

/// <summary>The avatar in the old clothes and the one in the new fly into one, which is then presented.</summary>
public sealed class JobChangeAnimationPresenter : ScriptComponent
{
    private const float FinalSize = 3.7f;

    [Stored]
    private JobReleaseAnimationPresenter result = null!;

    [Stored]
    private RawImage animationAvatarBase = null!;

    [Stored]
    private RawImage animationAvatarTarget = null!;

    public IObservable<Unit> PlayAsync(Job job, AvatarView current, AvatarView target)
    {
        result.Show(true);
        Fly(animationAvatarBase, current.Picture);
        Fly(animationAvatarTarget, target.Picture);
        return result.PlayAsync(job, isAwaited: false);
    }

    private void Fly(RawImage picture, RawImage source)
    {
        // Read once, so a source that moves later does not bend the flight. The end point is read
        // again at each step.
        var start = source.RectTransform.GetCenterWorldPosition();
        picture.Texture = source.Texture;
        ObservableEasing.EaseInQuad(JobReleaseAnimationPresenter.DarkSeconds).Do(done =>
        {
            // At done = 1 the picture is black and at full size, and is switched off to leave the
            // result alone.
            picture.enabled = done < 1;
            picture.Color = Color.Lerp(Color.White, Color.Black, done);
            picture.Transform.Position = new(Vector2.Lerp(start, ((RectTransform)result.Transform).GetCenterWorldPosition(), done), picture.Transform.Position.Z);
            picture.Transform.LocalScale = new(float.Lerp(1, FinalSize, done));
        }).Subscribe().AddTo(this);
    }
}
