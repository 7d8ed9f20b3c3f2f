using Solvane.Share.Responses.Asset;

namespace Solvane.Share.Responses.User;

/// <summary>One automatic phrase.</summary>
[MessagePackObject]
public class AutoSerifResponse
{
    /// <summary>The battle event on which the avatar says the phrase.</summary>
    [Key(0)]
    public AutoSerifType AutoSerifType { get; set; }

    /// <summary>The phrase.</summary>
    [Key(1)]
    public string Text { get; set; } = null!;
}

/// <summary>One emotion of the master table.</summary>
[MessagePackObject]
public class EmotionMasterResponse : IIconResource, IIconSmallResource
{
    [Key(0)]
    public int EmotionId { get; set; }

    [Key(1)]
    public string Name { get; set; } = null!;

    /// <summary>Name of the avatar animation state that plays the emotion.</summary>
    [Key(2)]
    public string ActionName { get; set; } = null!;

    /// <summary>Visual effect played with the action.</summary>
    [Key(3)]
    public int? VisualEffectId { get; set; }

    /// <summary>How the player comes to own the emotion.</summary>
    [Key(4)]
    public EmotionAcquireType AcquireType { get; set; }

    [Key(5)]
    public QuorinAssetSourceResponse Icon { get; set; } = null!;

    [Key(6)]
    public QuorinAssetSourceResponse IconSmall { get; set; } = null!;
}

/// <summary>One stamp of the master table.</summary>
[MessagePackObject]
public class StampMasterResponse
{
    [Key(0)]
    public int StampId { get; set; }

    [Key(1)]
    public string Name { get; set; } = null!;

    [Key(2)]
    public bool IsDefault { get; set; }

    /// <summary>Emotion whose avatar action plays when the stamp is used.</summary>
    [Key(3)]
    public int? Emotionid { get; set; }

    /// <summary>Cue name of the sound effect played with the stamp.</summary>
    [Key(4)]
    public string SeName { get; set; } = null!;

    [Key(5)]
    public string AssetBundleName { get; set; } = null!;

    /// <summary>The stamp picture.</summary>
    [Key(6)]
    public QuorinAssetSourceResponse StampImage { get; set; } = null!;

    /// <summary>The stamp can be used as a shout.</summary>
    [Key(7)]
    public bool ShoutEnabled { get; set; }

    [Key(8)]
    public string ShoutMessage { get; set; } = null!;
}

/// <summary>One slot of the player's stamp palette.</summary>
[MessagePackObject]
public class StampResponse
{
    /// <summary>Stamp in the slot.</summary>
    [Key(0)]
    public int StampId { get; set; }

    /// <summary>Page of the palette, counted from 0.</summary>
    [Key(1)]
    public int? Page { get; set; }

    /// <summary>Place on the page, counted from 0.</summary>
    [Key(2)]
    public int? OrderInPage { get; set; }
}

[MessagePackObject]
public class UserEmotionAndPositionResponse
{
    /// <summary>Ids of every emotion the player owns.</summary>
    [Key(0)]
    public int[] AllEmotions { get; set; } = null!;

    /// <summary>The emotion set on each position.</summary>
    [Key(1)]
    public UserEmotionResponse[] PositionSettings { get; set; } = null!;
}

/// <summary>One position and the emotion set on it.</summary>
[MessagePackObject]
public class UserEmotionResponse
{
    /// <summary>Emotion set on the position.</summary>
    [Key(0)]
    public int EmotionId { get; set; }

    [Key(1)]
    public int? PositionId { get; set; }
}

[MessagePackObject]
public class UserStampResponse
{
    /// <summary>Ids of every stamp the player owns.</summary>
    [Key(0)]
    public int[] StampIds { get; set; } = null!;

    /// <summary>The palette slots.</summary>
    [Key(1)]
    public StampResponse[] PageSetting { get; set; } = null!;
}

/// <summary>One voice that the player owns.</summary>
[MessagePackObject]
public class UserVoiceResponse
{
    [Key(0)]
    public int VoiceId { get; set; }
}
