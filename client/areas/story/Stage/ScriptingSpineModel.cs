using Solvane.Quorin.Features.SpineUtilities;
using Talmet.Quorin.Asset;

namespace Solvane.Quorin.Features.Scripting.Implementation;

/// <summary>Lets a script drive a figure. What the figure lacks is logged and doesn't stop the story.</summary>
[RequiresComponent(typeof(SkeletonAnimation))]
public sealed class ScriptingSpineModel : ScriptComponent
{
    private static readonly Logger Logger = new(nameof(ScriptingSpineModel));

    public QuorinDynamicAsset<SkeletonData> SpineSkeletonDataAsset { get; set; } = null!;

    public SkeletonAnimation SkeletonAnimation => GetComponent<SkeletonAnimation>()!;

    public IObservable<Unit> Initialize(QuorinDynamicAsset<SkeletonData> spineSkeletonDataAsset)
    {
        SpineSkeletonDataAsset = spineSkeletonDataAsset;
        return SetSkeletonDataAsync();
    }

    public IObservable<Unit> SetSkeletonDataAsync() => SpineSkeletonDataAsset.LoadAsync().Do(data =>
    {
        SkeletonAnimation.Renderer.SkeletonData = data ?? throw new FileNotFoundException(
            $"The skeleton data asset is null (AssetBundleName={SpineSkeletonDataAsset.AssetBundleName}; AssetPath={SpineSkeletonDataAsset.AssetPath})");
        SkeletonAnimation.Renderer.Initialize(overwrite: true);
    }).ToUnit();

    public void SetAttachment(string slotName, string attachmentName)
    {
        if (SkeletonAnimation.Skeleton is { } skeleton && skeleton.FindSlotIndex(slotName) is >= 0 and var slot && skeleton.GetAttachment(slot, attachmentName) is not null)
        {
            skeleton.SetAttachment(slotName, attachmentName);
        }
        else
        {
            Logger.Warning($"Can't set attachment: slot={slotName}, attachment={attachmentName}");
        }
    }

    public void UnsetAttachment(string slotName)
    {
        if (SkeletonAnimation.Skeleton?.FindSlot(slotName) is { } slot)
        {
            slot.Attachment = null;
        }
        else
        {
            Logger.Info($"Can't unset attachment: {slotName}");
        }
    }

    /// <summary>Plays at once; the stream gives its value then, or when the movement has come to its end.</summary>
    public IObservable<Unit> PlayAnimationAsync(string animationName, bool isLoop, bool fireAndForget)
    {
        SkeletonAnimation.SetAnimation(0, animationName, isLoop);
        return fireAndForget ? Observable.ReturnUnit() : SkeletonAnimation.OnCompletedAsObservable().Take(1);
    }
}
