namespace Solvane.Share.Responses.User;

/// <summary>One owned colour.</summary>
[MessagePackObject]
public class UserAvatarColorResponse
{
    /// <summary>Category that the colour applies to.</summary>
    [Key(0)]
    public AvatarPartCategory PartCategory { get; set; }

    /// <summary>Id of the colour within that category.</summary>
    [Key(1)]
    public int ColorId { get; set; }
}

[MessagePackObject]
public class UserAvatarPartResponse
{
    [Key(0)]
    public AvatarPartCategory PartCategory { get; set; }

    [Key(1)]
    public int PartId { get; set; }
}

[MessagePackObject]
public class UserAvatarResponse
{
    [Key(0)]
    public UserAvatarPartResponse[] Parts { get; set; } = null!;

    /// <summary>Every avatar colour that the player owns.</summary>
    [Key(1)]
    public UserAvatarColorResponse[] Colors { get; set; } = null!;
}
