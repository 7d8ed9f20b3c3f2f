/*
 * Holds the goisu master data as MessagePack records whose members are identified by integer key.
 * One record describes a judgement, and the others give bonus rates by content, by grade, or by
 * judgement and command skill.
 */
namespace Solvane.Share.Responses.Goisu;

[MessagePackObject]
public class GoisuContentBonusMasterResponse
{
    [Key(0)]
    public int ContentId { get; set; }

    [Key(1)]
    public int Rate { get; set; }
}

/// <summary>A bonus by judgement grade.</summary>
[MessagePackObject]
public class GoisuGradeBonusMasterResponse
{
    [Key(0)]
    public GoisuGrade Grade { get; set; }

    [Key(1)]
    public int Rate { get; set; }
}

/// <summary>One goisu judgement.</summary>
[MessagePackObject]
public class GoisuMasterResponse
{
    [Key(0)]
    public GoisuId GoisuId { get; set; }

    [Key(1)]
    public int GoisuP { get; set; }

    [Key(2)]
    public string Name { get; set; } = null!;
}

/// <summary>A bonus of one judgement for one command skill.</summary>
[MessagePackObject]
public class GoisuSkillBonusMasterResponse
{
    /// <summary>
    /// Matches the GoisuId of a GoisuMasterResponse; the rate belongs to this id together with
    /// CommandSkillId, not to either alone.
    /// </summary>
    [Key(0)]
    public GoisuId GoisuId { get; set; }

    [Key(1)]
    public int CommandSkillId { get; set; }

    [Key(2)]
    public int Rate { get; set; }
}
