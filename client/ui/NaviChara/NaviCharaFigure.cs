using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Features.SpineFigure;

/// <summary>The navigation character, who moves the mouth for as long as the voice speaks.</summary>
public sealed class NaviCharaFigure : ScriptComponent
{
    private const string MouthSlot = "mouth_emotion";
    private const string MouthPrefix = "mouth_talk_01_";

    /// <summary>Mouth shapes in each second.</summary>
    private const int TalkRate = 30;

    /// <summary>By how many shapes the mouth is quicker than the voice.</summary>
    private const int EarlyEnd = 10;

    private static readonly Logger logger = new(nameof(NaviCharaFigure));

    private static readonly string[] talkFramePattern =
    [
        "02", "04", "04", "02", "02", "02", "02", "03", "03", "04", "04", "03",
        "02", "02", "04", "03", "02", "02", "04", "04", "04", "03", "02", "02",
    ];

    private readonly SerialDisposable slotAnimationDisposable = new();
    private QuorinDynamicAsset<SkeletonData>? spineSkeletonDataAsset;
    private SkeletonAnimation skeletonAnimation = null!;

    public static QuorinDynamicAsset<SkeletonData> GetSkeletonDataAsset(string key) =>
        QuorinDynamicAsset.InBundle<SkeletonData>($"spine_navi_{key}", $"Assets/ExternalResources/Spine/Navi/{key}/{key}_SkeletonData.asset");

    /// <summary>Shows a character, and from now on whomever a screen wants instead.</summary>
    public IObservable<Unit> Initialize(string key)
    {
        ApplicationContext.Current.NaviCharaCamp.NaviCharacter
            .Where(static wanted => wanted is not null)
            .SelectMany(wanted => SetNaviCharacter(wanted!).OrNothing())
            .Subscribe()
            .AddTo(this);
        return SetNaviCharacter(key);
    }

    /// <summary>Gives one value when the character is there.</summary>
    public IObservable<Unit> SetNaviCharacter(string key)
    {
        spineSkeletonDataAsset = GetSkeletonDataAsset(key);
        skeletonAnimation = GetComponent<SkeletonAnimation>() ?? throw new InvalidOperationException($"'{SceneObject.Path}' has no skeletal animator.");
        return SetSkeletonDataAsync();
    }

    /// <summary>A character that comes after another was asked for is too late.</summary>
    public IObservable<Unit> SetSkeletonDataAsync()
    {
        var asset = spineSkeletonDataAsset!;
        return asset.LoadAsync().Do(data =>
        {
            if (asset == spineSkeletonDataAsset)
            {
                skeletonAnimation.Renderer.SkeletonData = data;
                skeletonAnimation.Renderer.Initialize(overwrite: true);
            }
        }).ToUnit();
    }

    public void SetAttachment(string slotName, string attachmentName)
    {
        try
        {
            skeletonAnimation.Skeleton?.SetAttachment(slotName, attachmentName);
        }
        catch (ArgumentException)
        {
            logger.WarningFormat("Can't set attachment: slot={0}, attachment={1}", slotName, attachmentName);
        }
    }

    public void ClearAttachment(string slotName) => skeletonAnimation.Skeleton?.FindSlot(slotName)?.Attachment = null;

    /// <summary>Talks for as long as a voice of so many seconds, then closes the mouth.</summary>
    public void StartTalkAnimation(float sec)
    {
        var shapes = Math.Max((int)MathF.Ceiling(sec * TalkRate) - EarlyEnd, 1);
        var started = Time.Now;
        Talk(0);
        slotAnimationDisposable.Disposable = Observable.EveryUpdate()
            .Select(_ => (int)Math.Round((Time.Now - started) * TalkRate))
            .TakeWhile(shape => shape < shapes)
            .Subscribe(Talk, () => ClearAttachment(MouthSlot));
    }

    protected override void OnDestroyed() => slotAnimationDisposable.Dispose();

    private void Talk(int shape) => SetAttachment(MouthSlot, MouthPrefix + talkFramePattern[shape % talkFramePattern.Length]);
}
