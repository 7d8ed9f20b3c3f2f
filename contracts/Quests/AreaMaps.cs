namespace Solvane.Share.Responses.Quest;

[MessagePackObject]
public class MainQuestAreaMapAssetPathResponse
{
    [Key(0)]
    public string EditDataBasePath { get; set; } = null!;

    [Key(1)]
    public string SpriteBasePath { get; set; } = null!;

    [Key(2)]
    public string EffectBasePath { get; set; } = null!;

    [Key(3)]
    public string BossBasePath { get; set; } = null!;

    [Key(4)]
    public string ChapterReleaseBasePath { get; set; } = null!;

    [Key(5)]
    public string SectionReleaseBasePath { get; set; } = null!;
}

/// <summary>One area of a world.</summary>
[MessagePackObject]
public class MainQuestAreaMapMasterResponse
{
    /// <summary>The world the area belongs to.</summary>
    [Key(0)]
    public int WorldId { get; set; }

    [Key(1)]
    public int AreaId { get; set; }

    /// <summary>The story chapter the area stands for.</summary>
    [Key(2)]
    public int ChapterNo { get; set; }

    /// <summary>The area's name.</summary>
    [Key(3)]
    public string Name { get; set; } = null!;
}

/// <summary>One candidate background music of a section.</summary>
[MessagePackObject]
public class MainQuestAreaMapSectionBgmMasterResponse
{
    [Key(0)]
    public int WorldId { get; set; }

    [Key(1)]
    public int AreaId { get; set; }

    [Key(2)]
    public int SectionNo { get; set; }

    [Key(3)]
    public int Priority { get; set; }

    /// <summary>The quest whose clear unlocks this row.</summary>
    [Key(4)]
    public int QuestId { get; set; }

    /// <summary>The sound cue of the music.</summary>
    [Key(5)]
    public string BgmName { get; set; } = null!;
}

[MessagePackObject]
public class MainQuestAreaMapSectionNameResponse
{
    [Key(0)]
    public int WorldId { get; set; }

    [Key(1)]
    public int AreaId { get; set; }

    /// <summary>The section within the area.</summary>
    [Key(2)]
    public int SectionNo { get; set; }

    [Key(3)]
    public string SectionName { get; set; } = null!;
}

/// <summary>One main quest group and the symbol that stands for it on the area map.</summary>
[MessagePackObject]
public class MainQuestMasterResponse
{
    /// <summary>The story chapter of the group.</summary>
    [Key(0)]
    public int ChapterNo { get; set; }

    [Key(1)]
    public int QuestGroupId { get; set; }

    /// <summary>The world of the symbol.</summary>
    [Key(2)]
    public int WorldId { get; set; }

    /// <summary>The area of the symbol.</summary>
    [Key(3)]
    public int AreaId { get; set; }

    /// <summary>The section of the area in which the symbol lies.</summary>
    [Key(4)]
    public int SectionNo { get; set; }

    /// <summary>The symbol's number on the area map.</summary>
    [Key(5)]
    public int SymbolNo { get; set; }

    /// <summary>Whether the symbol is public or secret.</summary>
    [Key(6)]
    public MainQuestAreaSymbolType SymbolType { get; set; }
}

/// <summary>A notice of the home screen's quest panel.</summary>
[MessagePackObject]
public class MainQuestRewardTextMasterResponse
{
    /// <summary>Position of the notice.</summary>
    [Key(0)]
    public int Order { get; set; }

    /// <summary>The quest the notice is about.</summary>
    [Key(1)]
    public int QuestId { get; set; }

    [Key(2)]
    public QuestDifficulty Difficulty { get; set; }

    /// <summary>The notice.</summary>
    [Key(3)]
    public string Text { get; set; } = null!;
}

/// <summary>A help article that the area map must show once.</summary>
[MessagePackObject]
public class MainQuestTriggerArticleMasterResponse
{
    [Key(0)]
    public int TriggerId { get; set; }

    /// <summary>The help article shown in the help popup.</summary>
    [Key(1)]
    public int ArticleId { get; set; }

    /// <summary>The quest that sets the trigger off.</summary>
    [Key(2)]
    public int QuestId { get; set; }

    [Key(3)]
    public QuestDifficulty Difficulty { get; set; }
}

[MessagePackObject]
public class MainQuestWorldMapAssetPathResponse
{
    [Key(0)]
    public string EditDataBasePath { get; set; } = null!;

    [Key(1)]
    public string SpriteBasePath { get; set; } = null!;

    [Key(2)]
    public string EffectBasePath { get; set; } = null!;

    [Key(3)]
    public string ChapterNumberBasePath { get; set; } = null!;

    [Key(4)]
    public string ChapterNameBasePath { get; set; } = null!;
}

[MessagePackObject]
public class MainQuestWorldMapMasterResponse
{
    [Key(0)]
    public int WorldId { get; set; }

    /// <summary>The world's name.</summary>
    [Key(1)]
    public string Name { get; set; } = null!;

    [Key(2)]
    public MainQuestAreaMapMasterResponse[] Areas { get; set; } = null!;
}
