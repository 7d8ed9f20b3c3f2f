namespace Solvane.Quorin.Areas.Quest.Components.AreaMap;

/// <summary>The file of an area's map.</summary>
public sealed class AreaMapEditDataAsset : DataAsset
{
    public AreaMapEditData? editData;
}

/// <summary>What stands where on the map of an area. It scrolls along y; a unit is a hundred pixels.</summary>
public sealed record AreaMapEditData
{
    public int? worldId;
    public int? areaId;
    public MapInfoEditData info = new();
    public SlotGroupEditData[] slotGroups = [];

    /// <summary>Those outside any group.</summary>
    public SlotEditData[] slots = [];

    public IEnumerable<SlotEditData> AllSlots => slotGroups.SelectMany(static group => group.slots).Concat(slots);
}

/// <summary>How far the camera goes.</summary>
public sealed record MapInfoEditData
{
    public float? cameraMoveMax;
    public float? cameraMoveMin;
    public SectionCameraEditData[] SectionCameraEditDatas = [];
}

public sealed record SectionCameraEditData
{
    public int? sectionNo;

    /// <summary>Where the camera is sent when the section opens.</summary>
    public float? start;
    public float? max;
    public float? min;

    /// <summary>Where the cloud lies that covers the section until then.</summary>
    public float? cloud;
}

public abstract record ObjectEditData
{
    /// <summary>Unique within the map.</summary>
    public int? objectId;
}

public sealed record SlotGroupEditData : ObjectEditData
{
    public string name = "";
    public SlotEditData[] slots = [];
}

/// <summary>A row of the map. One without a section is always there.</summary>
public sealed record SlotEditData : ObjectEditData
{
    public int? sectionNo;
    public string name = "";
    public float py;
    public float pz;
    public float rx;
    public SpriteEditData[] sprites = [];
    public SymbolEditData[] symbols = [];
    public TreasureEditData[] treasures = [];
    public EffectEditData[] effects = [];
    public BossObjectEditData[] bossObjects = [];
    public RouteGroupEditData[] routes = [];

    /// <summary>Added to the sorting orders of all in it but treasures and bosses.</summary>
    public int order;
}

public enum RouteType
{
    /// <summary>From a symbol to another or to a treasure.</summary>
    Default,
    AlwaysShow,

    /// <summary>Into the section.</summary>
    FromPrev,

    /// <summary>Out of the section, or out of the area.</summary>
    ToNext,
}

public enum RouteDestinationType
{
    Symbol,
    Treasure,
}

public sealed record RouteGroupEditData : ObjectEditData
{
    public RouteType routeType;
    public RouteDestinationType destinationType;

    /// <summary>Of several routes that open at one symbol, the avatar takes the lowest.</summary>
    public int priority;
    public int? fromGroupId;

    /// <summary>A quest group, or the number of a treasure.</summary>
    public int? toGroupId;

    /// <summary>From the lower symbol to the higher.</summary>
    public RouteEditData[] routeEditData = [];
}

/// <summary>Something with a place in its slot.</summary>
public abstract record PlacedEditData : ObjectEditData
{
    public float px;
    public float py;
    public float pz;
    public float rx;
    public float rz;
    public float sx = 1;
    public float sy = 1;
    public int orderOffset;
}

/// <summary>One step of a route.</summary>
public sealed record RouteEditData : PlacedEditData
{
    /// <summary>The avatar jumps from here to the next step.</summary>
    public bool immediate;
    public bool invisibe;
    public bool movePathTarget = true;

    /// <summary>The symbols that appear with this step.</summary>
    public int[] symbolDependentIds = [];
    public int[] treasureBoxDependentIds = [];
}

public sealed record SymbolEditData : PlacedEditData
{
    public int? groupId;
}

public sealed record TreasureEditData : PlacedEditData
{
    /// <summary>Its symbol number in the area.</summary>
    public int? treasureId;
    public float boxOffsetY;
}

/// <summary>A boss that shows as a shadow, in full and no more, as quests open.</summary>
public sealed record BossObjectEditData : PlacedEditData
{
    public string assetPath = "";
    public int? showShadowQuestId;
    public int? showBossQuestId;
    public int? hideQuestId;
    public bool isSmallShadow = true;
    public QuestDifficulty? difficulty;
}

public record EffectEditData : PlacedEditData
{
    /// <summary>It comes from the set that all areas have in common.</summary>
    public bool isShareAsset;
    public string assetPath = "";
}

public sealed record SpriteEditData : EffectEditData
{
    /// <summary>As a part of the picture's height, from below.</summary>
    public float pivot = 0.5f;
    public bool xFlip;
    public bool yFlip;

    /// <summary>It grows taller towards the top of the screen, or with <see cref="reduction"/> towards the bottom.</summary>
    public bool autoScale;
    public bool reduction;
    public float scaleMin = 1;
    public float scaleMax = 1;

    /// <summary>The effects that ride on its edge as it grows.</summary>
    public int[] followObjectIds = [];
}
