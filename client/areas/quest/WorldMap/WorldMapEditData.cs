namespace Solvane.Quorin.Areas.Quest.Components.WorldMap;

/// <summary>The file of a world's map.</summary>
public sealed class WorldMapEditDataAsset : DataAsset
{
    public WorldMapEditData? editData;
}

/// <summary>What stands where on the map of a world. It fills one screen, whose middle is the origin.</summary>
public sealed record WorldMapEditData
{
    /// <summary>A map without it is never built.</summary>
    public int? worldId;
    public SpriteEditData[] sprites = [];
    public SymbolEditData[] symbols = [];
    public EffectEditData[] effects = [];
}

public abstract record ObjectEditData
{
    public float px;
    public float py;
    public int orderOffset;
}

public sealed record SymbolEditData : ObjectEditData
{
    public int? areaId;
}

public abstract record SceneryEditData : ObjectEditData
{
    /// <summary>It comes from the set that all worlds have in common.</summary>
    public bool isShareAsset;
    public string assetPath = "";
}

public sealed record SpriteEditData : SceneryEditData
{
    public float sx = 1;
    public float sy = 1;
}

public sealed record EffectEditData : SceneryEditData
{
    /// <summary>The area that it changes with, if any.</summary>
    public int? areaId;
}
