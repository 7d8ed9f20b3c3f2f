namespace Solvane.Quorin.Core.Extensions;

public static class SkeletonDataAssetExtensions
{
    /// <summary>Puts a figure on stage, in one of its skins or its usual one.</summary>
    public static SkeletonAnimation ToSkeletonAnimationInstance(this SkeletonData skeletonDataAsset, Skin? skin = null)
    {
        var renderer = new SceneObject(skeletonDataAsset.Name).AddComponent<SkeletonRenderer>();
        renderer.SkeletonData = skeletonDataAsset;
        if (skin is not null)
        {
            renderer.Skeleton!.SetSkin(skin);
        }

        return renderer.SceneObject.AddComponent<SkeletonAnimation>();
    }
}
