namespace Solvane.Share.Responses.Scene;

/// <summary>One hint text of a hint set.</summary>
[MessagePackObject]
public class SceneHintMasterResponse
{
    /// <summary>The hint set the hint belongs to.</summary>
    [Key(0)]
    public int SceneHintSetId { get; set; }

    /// <summary>Place of the hint in its set.</summary>
    [Key(1)]
    public int Order { get; set; }

    [Key(2)]
    public string Text { get; set; } = null!;

    /// <summary>Start of the hint's period.</summary>
    [Key(3)]
    public DateTime? FromDate { get; set; }

    /// <summary>End of the hint's period.</summary>
    [Key(4)]
    public DateTime? ToDate { get; set; }
}

/// <summary>A hint set with its hints split into those without a period and those with one.</summary>
[MessagePackObject]
public class SceneHintSetResponse
{
    [Key(0)]
    public int SceneHintSetId { get; set; }

    [Key(1)]
    public IList<SceneHintMasterResponse> NoPeriod { get; set; } = null!;

    [Key(2)]
    public IList<SceneHintMasterResponse> WithPeriod { get; set; } = null!;
}

/// <summary>One row per screen, keyed by scene name.</summary>
[MessagePackObject]
public class SceneMasterResponse
{
    /// <summary>Name of the screen's scene.</summary>
    [Key(0)]
    public string SceneName { get; set; } = null!;

    /// <summary>Title that the hub screen's title bar shows.</summary>
    [Key(1)]
    public string SceneTitle { get; set; } = null!;

    /// <summary>The hint set whose texts the screen's hint area shows.</summary>
    [Key(2)]
    public int SceneHintSetId { get; set; }

    /// <summary>Music cue that the hub screen plays when it starts its music.</summary>
    [Key(3)]
    public string BgmName { get; set; } = null!;

    /// <summary>Help article of the screen.</summary>
    [Key(4)]
    public int ArticleId { get; set; }
}
