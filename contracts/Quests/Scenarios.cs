using Solvane.Share.Responses.Asset;

namespace Solvane.Share.Responses.Scenario;

/// <summary>A background picture of the story player, found by id or by the name that a script uses.</summary>
[MessagePackObject]
public class ScenarioBackgroundMasterResponse
{
    [Key(0)]
    public int ScenarioBackgroundId { get; set; }

    /// <summary>Name by which story scripts call the background.</summary>
    [Key(1)]
    public string Name { get; set; } = null!;

    /// <summary>The background image.</summary>
    [Key(2)]
    public QuorinAssetSourceResponse Asset { get; set; } = null!;
}

/// <summary>The icon picture of a story character.</summary>
[MessagePackObject]
public class ScenarioCharacterIconMasterResponse
{
    [Key(0)]
    public int ScenarioCharacterId;

    [Key(1)]
    public string Name = null!;

    [Key(2)]
    public QuorinAssetSourceResponse Asset = null!;
}

/// <summary>A story character, found by id or by name.</summary>
[MessagePackObject]
public class ScenarioCharacterMasterResponse
{
    /// <summary>Id of the story character.</summary>
    [Key(0)]
    public int ScenarioCharacterId { get; set; }

    /// <summary>Name by which story scripts call the character.</summary>
    [Key(1)]
    public string Name { get; set; } = null!;

    [Key(2)]
    public string Description { get; set; } = null!;

    /// <summary>Skeleton data of the character's stage figure.</summary>
    [Key(3)]
    public QuorinAssetSourceResponse Asset { get; set; } = null!;

    /// <summary>Icon sprite shown with the character's lines in the message log.</summary>
    [Key(4)]
    public QuorinAssetSourceResponse Icon { get; set; } = null!;
}

/// <summary>An effect of the story stage, found by id or by the name that a script uses.</summary>
[MessagePackObject]
public class ScenarioEffectMasterResponse
{
    [Key(0)]
    public int ScenarioEffectId { get; set; }

    /// <summary>Name by which story scripts call the effect, and the name of the stage object made for it.</summary>
    [Key(1)]
    public string Name { get; set; } = null!;

    [Key(2)]
    public string SoundEffectName { get; set; } = null!;

    [Key(3)]
    public int SoundEffectDelay { get; set; }

    /// <summary>Duration of the effect in milliseconds.</summary>
    [Key(4)]
    public int Duration { get; set; }

    /// <summary>Normal 0 or Character 1.</summary>
    [Key(5)]
    public ScenarioEffectType EffectType { get; set; }

    /// <summary>The effect's object template.</summary>
    [Key(6)]
    public QuorinAssetSourceResponse Asset { get; set; } = null!;
}

/// <summary>An item picture and a story script file of the story player, each keyed by a text id.</summary>
[MessagePackObject]
public class ScenarioItemMasterResponse
{
    [Key(0)]
    public string ScenarioItemId = null!;

    [Key(1)]
    public QuorinAssetSourceResponse Asset = null!;
}

/// <summary>An item picture and a story script file of the story player, each keyed by a text id.</summary>
[MessagePackObject]
public class ScenarioScriptMasterResponse
{
    [Key(0)]
    public string ScenarioScriptId = null!;

    [Key(1)]
    public QuorinAssetSourceResponse Asset = null!;
}
