using Solvane.Quorin.Features.SpineFigure;
using Solvane.Share.Responses.Asset;
using Solvane.Share.Responses.Avatar;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Features.UI;

/// <summary>
/// Shows an avatar, alive and in the clothes of a job, as a picture that scrolls and sorts like any other.
/// It borrows a figure for as long as it is seen.
/// </summary>
public sealed class AvatarView : ScriptComponent
{
    private const float StageWidth = 20;
    private const float WholeSize = 2.5f;
    private const float CloseSize = 1.45f;
    private const float FaceHeight = 0.95f;

    private static readonly Vector3 firstStage = new(-2000, 0, 0);
    private static readonly Vector3 feet = new(0, -2.15f, 1);
    private static int stages;

    private readonly int stage = stages++;
    private Camera? camera;
    private AvatarFigure? figure;

    /// <summary>In the avatar's place for those who are drawn as they are.</summary>
    private UniqueAvatarFigure? uniqueFigure;
    private (int JobId, AvatarInfoResponse? Looks, AvatarActionState? Action, uint Uid) wanted;
    private (int JobId, AvatarInfoResponse? Looks, AvatarActionState? Action, uint Uid) worn;
    private bool isDressing;
    private bool staysInSight;
    private int? awaitedEmotion;

    [Stored]
    public RawImage Picture { get; set; } = null!;

    /// <summary>In pixels.</summary>
    [Stored]
    public int TextureHeight { get; set; } = 384;

    /// <summary>The picture's width as a part of its height.</summary>
    [Stored]
    public float Aspect { get; set; } = 1;

    /// <summary>Room above the figure for what leaps, as a part of its height.</summary>
    [Stored]
    public float Headroom { get; set; }

    [Stored]
    public bool Flip { get; set; } = true;

    /// <summary>Set, it shows the player's own avatar; 0 shows nobody.</summary>
    public int JobId
    {
        get => wanted.JobId;
        set => wanted = (value, null, null, 0);
    }

    /// <summary>What the avatar does when it appears.</summary>
    public AvatarActionState? Greeting { get; set; }

    /// <summary>Whether the head fills the picture.</summary>
    public bool IsZoomed { get; set; }

    /// <summary>None while nobody is seen.</summary>
    public AvatarAction? Action => Picture.enabled ? figure?.AvatarAction : null;

    public Color Tint
    {
        get => Picture.Color;
        set => Picture.Color = value;
    }

    private string Key => $"{nameof(AvatarView)}{stage}";

    // Stages are far enough apart, and few enough are in use at once, to be taken again.
    private Vector3 Place => firstStage - new Vector3(stage % 100 * StageWidth, 0, 0);

    /// <summary>Somebody whose data have only been fetched anew stays in sight.</summary>
    public void ShowUser(UserResponse? user, AvatarActionState? action = null) => wanted = (user?.DisplayJobId ?? 0, user?.AvatarInfo, action, user?.Uid ?? 0);

    public void ShowAs(int jobId, AvatarInfoResponse? look, AvatarActionState? action) => wanted = (jobId, look, action, 0);

    /// <summary>For a look that is being edited: the figure stays in sight while it changes, and wears the last look in the end.</summary>
    public void ShowLook(int jobId, AvatarInfoResponse look) => (wanted, staysInSight) = ((jobId, look, null, 0), true);

    /// <summary>Plays a gesture, if nobody is seen yet then as soon as the avatar appears.</summary>
    public void PlayEmotion(int emotionId)
    {
        awaitedEmotion = Action is null ? emotionId : null;
        Action?.PlayEmotion(emotionId);
    }

    protected override void OnEnabled() => (Picture.enabled, awaitedEmotion) = (false, null);

    protected override void OnUpdate()
    {
        if (!isDressing && wanted != worn)
        {
            Dress();
        }

        Aim();
    }

    protected override void OnDisabled() => GiveBack();

    protected override void OnDestroyed()
    {
        Destroy(camera.Alive()?.TargetTexture);
        Destroy(camera.Alive()?.SceneObject);
    }

    private void Aim()
    {
        camera?.OrthographicSize = IsZoomed ? CloseSize : WholeSize * (1 + Headroom);
        camera?.Transform.Position = Place + new Vector3(0, IsZoomed ? FaceHeight : WholeSize * Headroom, 0);
    }

    private void Dress()
    {
        var isSame = wanted.Uid != 0 && wanted.Uid == worn.Uid;
        (worn, Picture.enabled) = (wanted, (staysInSight || isSame) && Picture.enabled);
        if (worn.JobId == 0)
        {
            return;
        }

        isDressing = true;

        // Parts change one by one, and until all have, the last picture stays.
        camera.Alive()?.enabled = isSame;
        (worn.Looks?.UniqueAvatarAsset is { } asset ? LoadUniqueAsync(asset) : LendAsync())
            .OrNothing()
            .LastOrDefaultAsync()
            .DelayFrames(2)
            .Subscribe(_ => Reveal());
    }

    private IObservable<Unit> LendAsync()
    {
        var lent = figure is null ? AvatarFactory.Instance.CreateAvatar(Key, stencilMaskEnable: false, Place + feet) : Observable.Return(figure);
        return lent.SelectMany(avatar =>
        {
            figure = avatar;
            avatar.SetScale(1);
            avatar.SetFlip(Flip);
            return avatar.UpdateAllSlots(worn.Looks ?? ApplicationContext.Current.User.UserInfo.AvatarInfo.Value, worn.JobId, isHighResolution: true);
        });
    }

    private IObservable<Unit> LoadUniqueAsync(QuorinAssetSourceResponse asset) => asset.LoadAssetAsync<SceneObject>().SelectMany(template =>
    {
        uniqueFigure = template!.GetComponent<UniqueAvatarFigure>()!.Copy();
        uniqueFigure.Transform.Position = Place + feet;
        uniqueFigure.SetFlip(Flip);
        return uniqueFigure.Initialize(isHighResolution: true);
    });

    private void Reveal()
    {
        isDressing = false;
        if (this.Alive() is not { IsActiveAndEnabled: true })
        {
            GiveBack();
            return;
        }

        camera ??= CreateCamera();
        Aim();
        camera.enabled = Picture.enabled = true;
        Picture.Texture = camera.TargetTexture;
        if ((worn.Action ?? Greeting) is { } action)
        {
            figure?.AvatarAction.PlayAction(action, updateAction: true);
        }

        if (awaitedEmotion is { } emotionId)
        {
            PlayEmotion(emotionId);
        }
    }

    private Camera CreateCamera()
    {
        var made = new SceneObject(Key).AddComponent<Camera>();
        SceneManager.KeepAlive(made.SceneObject);
        (made.CullingMask, made.BackgroundColor, made.Depth) = (1 << (int)Layer.Default, Color.Clear, -60);
        made.TargetTexture = new((int)(TextureHeight * Aspect), TextureHeight);
        return made;
    }

    /// <summary>A figure that is being dressed goes back when that is done.</summary>
    private void GiveBack()
    {
        camera.Alive()?.enabled = false;
        if (!isDressing)
        {
            Destroy(uniqueFigure.Alive()?.SceneObject);
            (figure, uniqueFigure, worn) = (null, null, default);
            AvatarFactory.Instance.CollectToPool(Key).Subscribe();
        }
    }
}
