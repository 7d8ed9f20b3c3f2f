using Solvane.Enums;
using Solvane.Share.Responses.Asset;

namespace Solvane.Share.Responses.Enemy;

[MessagePackObject]
public class EnemyCategoryMasterResponse
{
    [Key(0)]
    public int EnemyCategoryId { get; set; }

    /// <summary>Traits of the category, a bit set.</summary>
    [Key(1)]
    public EnemyTrait Traits { get; set; }

    /// <summary>Vertical world-space offset of the enemy.</summary>
    [Key(2)]
    public int WorldOffsetY { get; set; }

    /// <summary>Horizontal world-space offset of the enemy.</summary>
    [Key(3)]
    public int WorldOffsetX { get; set; }

    /// <summary>Vertical offset of the enemy's UI.</summary>
    [Key(4)]
    public int UIOffsetY { get; set; }

    /// <summary>Horizontal offset of the enemy's UI.</summary>
    [Key(5)]
    public int UIOffsetX { get; set; }

    /// <summary>Vertical offset of the enemy's message.</summary>
    [Key(6)]
    public int MessageOffsetY { get; set; }

    /// <summary>Horizontal offset of the enemy's message.</summary>
    [Key(7)]
    public int MessageOffsetX { get; set; }

    /// <summary>Vertical offset of the enemy's skill-name display.</summary>
    [Key(8)]
    public int SkillNameOffsetY { get; set; }

    /// <summary>Horizontal offset of the enemy's skill-name display.</summary>
    [Key(9)]
    public int SkillNameOffsetX { get; set; }

    /// <summary>The category's figures have a dance motion.</summary>
    [Key(10)]
    public bool HasDanceMotion { get; set; }
}

[MessagePackObject]
public class EnemyMasterResponse
{
    [Key(0)]
    public int EnemyId { get; set; }

    [Key(1)]
    public int EnemyCategoryId { get; set; }

    [Key(2)]
    public int VoiceId { get; set; }

    [Key(3)]
    public EnemySize Size { get; set; }

    /// <summary>Scale of its figure in ten-thousandths.</summary>
    [Key(4)]
    public int Scale { get; set; }

    /// <summary>The skeletal figure model, loaded as an object template.</summary>
    [Key(5)]
    public QuorinAssetSourceResponse SpineModel { get; set; } = null!;

    /// <summary>The figure's texture.</summary>
    [Key(6)]
    public QuorinAssetSourceResponse SpineTexture { get; set; } = null!;

    /// <summary>The figure's alpha texture.</summary>
    [Key(7)]
    public QuorinAssetSourceResponse SpineAlphaTexture { get; set; } = null!;

    [Key(8)]
    public QuorinAssetSourceResponse SkillCountPattern { get; set; } = null!;

    /// <summary>Suffix of the enemy's boss sound bank.</summary>
    [Key(9)]
    public string BattleBossSeName { get; set; } = null!;

    /// <summary>The enemy's name.</summary>
    [Key(10)]
    public string Name { get; set; } = null!;

    /// <summary>File name of the enemy's portrait among the quest top-enemy images.</summary>
    [Key(11)]
    public string ImagePath { get; set; } = null!;

    /// <summary>The enemy's element.</summary>
    [Key(12)]
    public Elements Element { get; set; }
}

[MessagePackObject]
public class EnemyMasterSimpleResponse
{
    [Key(0)]
    public int EnemyId { get; set; }

    [Key(1)]
    public string Name { get; set; } = null!;

    [Key(2)]
    public int Scale { get; set; }
}
