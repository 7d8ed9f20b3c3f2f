namespace Engine;

/// <summary>What a folder knows of an asset that was loaded from it, or of one that isn't there.</summary>
internal sealed class LoadedAsset(object? asset)
{
    private readonly WeakReference? known = asset is null ? null : new(asset);
    private object? held = asset;
    private bool isAskedFor = true;

    /// <summary>True once nobody refers to the asset any more, or it was destroyed.</summary>
    public bool IsGone => known is not null && known.Target is null or EngineObject { IsAlive: false };

    /// <summary>The asset if it still exists, which is held again from then on.</summary>
    public bool TryGet(out object? asset)
    {
        isAskedFor = true;
        held = asset = known?.Target;
        return !IsGone;
    }

    /// <summary>Holds the asset no longer, unless somebody has asked for it since the last call.</summary>
    public void Release()
    {
        held = isAskedFor ? held : null;
        isAskedFor = false;
    }
}
