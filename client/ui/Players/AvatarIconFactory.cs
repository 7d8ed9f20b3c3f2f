using Solvane.Quorin.Features.Render;
using Solvane.Quorin.Features.SpineFigure;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Responses.User;
using Talmet.Quorin.Reactive;

namespace Solvane.Quorin.Features.AvatarIcon;

/// <summary>Takes portraits of avatars: one figure dresses up for one after the other, before a camera that nobody sees.</summary>
public sealed class AvatarIconFactory : IDisposable
{
    private const string AvatarReservetionKey = "AvatarIconFactory.Reserve";
    private const string AvatarIconTextureNameKey = "AvatarIcon (Generated)";

    /// <summary>The sides of a portrait.</summary>
    private const int IconSize = 160;

    /// <summary>The share of its pixels by which a breathing avatar changes from frame to frame.</summary>
    private const float Sway = 0.02f;

    /// <summary>After so many seconds a portrait is taken as it is, for the others wait for it.</summary>
    private const double LongestWait = 5;

    private static readonly Vector3 factoryPosition = new(-1500, 0, 0);

    /// <summary>From the camera to the feet, so that the head is in the middle.</summary>
    private static readonly Vector3 avatarPosition = new(0.1f, -3, 1.1f);

    private readonly ContinuousObservableQueue<Sprite?> queue = new();
    private readonly Camera camera;
    private AvatarFigure? thumbnailAvatar;

    private AvatarIconFactory()
    {
        camera = new SceneObject("AvatarIconFactory").AddComponent<Camera>();
        SceneManager.KeepAlive(camera.SceneObject);
        camera.Transform.Position = factoryPosition;
        (camera.enabled, camera.CullingMask, camera.OrthographicSize, camera.BackgroundColor) = (false, 1 << (int)Layer.Default, 1.3f, Color.Clear);
    }

    public static AvatarIconFactory Instance => field?.camera.Alive() is null ? field = new() : field;

    /// <summary>The portrait, or nothing if it can't be taken. Whoever gets it hands it back to <see cref="DisposeSprite"/>.</summary>
    public IObservable<Sprite> CreateAsync(AvatarIconParameter parameter) => queue.ReserveAsync(() => CreateAsyncCore(parameter).OrNothing().DefaultIfEmpty()).OfType<Sprite>();

    /// <inheritdoc cref="CreateAsync(AvatarIconParameter)"/>
    public IObservable<Sprite> CreateAsync(UserResponse user) => CreateAsync(new AvatarIconParameter(user.DisplayJobId, user.AvatarInfo));

    /// <summary>Other sprites than portraits are left alone.</summary>
    public void DisposeSprite(Sprite? createdSprite)
    {
        if (createdSprite.Alive() is { Name: AvatarIconTextureNameKey } portrait)
        {
            EngineObject.DestroyImmediate(portrait.Texture);
            EngineObject.DestroyImmediate(portrait);
        }
    }

    public void Dispose()
    {
        AvatarFactory.Instance.CollectToPool(AvatarReservetionKey).Subscribe();
        EngineObject.Destroy(camera.Alive()?.SceneObject);
    }

    private IObservable<Sprite> CreateAsyncCore(AvatarIconParameter parameter) => GetFigure().SelectMany(figure =>
        figure.UpdateAllSlots(parameter.AvatarInfo, parameter.JobId, isHighResolution: true)
            .DefaultIfEmpty()
            .TakeLast(1)
            .Do(_ => figure.AvatarAction.IsThumbnail = true)
            .DelayFrames(2)
            .SelectMany(_ => TakePortrait(figure)));

    private IObservable<AvatarFigure> GetFigure()
    {
        if (thumbnailAvatar.Alive() is { } present)
        {
            present.SceneObject.SetActive(true);
            return Observable.Return(present);
        }

        return AvatarFactory.Instance.CreateAvatar(AvatarReservetionKey, stencilMaskEnable: false).Do(figure =>
        {
            figure.SetFlip(true);
            figure.Transform.Position = factoryPosition + avatarPosition;
            thumbnailAvatar = figure;
        });
    }

    /// <summary>
    /// Draws until the eyes are open and no part is missing. Pictures load when they are first drawn, and now and then a part was missing in a
    /// single frame, so two drawings have to agree.
    /// </summary>
    private IObservable<Sprite> TakePortrait(AvatarFigure figure)
    {
        var picture = new RenderTexture(IconSize, IconSize) { Name = AvatarIconTextureNameKey };
        var filled = 0;
        return PictureWait.UntilAsync(IsWhole, LongestWait).Select(_ =>
        {
            figure.SceneObject.SetActive(false);
            return new Sprite(picture, new(0, 0, IconSize, IconSize), Vector2.Zero) { Name = AvatarIconTextureNameKey };
        });

        bool IsWhole()
        {
            var former = filled;
            filled = Draw(figure, picture);
            return former > 0 && Math.Abs(filled - former) <= former * Sway;
        }
    }

    /// <returns>How many pixels the avatar takes; none while something is still to come.</returns>
    private int Draw(AvatarFigure figure, RenderTexture picture)
    {
        // Each is asked, for that has it drawn.
        var missing = figure.GetMaterials().SelectMany(static material => new[] { material.MainTexture, material.GetTexture("_AlphaTex") }).Count(static texture => texture is { IsReady: false });
        var isBlinking = figure.Skeleton.FindSlot("eyes")?.Shown is not null;
        camera.TargetTexture = picture;
        camera.Render();
        camera.TargetTexture = null;
        return isBlinking ? 0 : Surface.Current is null ? 1 : missing > 0 ? 0 : picture.GetPixels().Count(static pixel => pixel.A > 0);
    }
}
