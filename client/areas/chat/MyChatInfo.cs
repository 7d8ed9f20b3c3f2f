namespace Solvane.Quorin.Areas.Chat.Scripts;

/// <summary>The player, as a member like any other.</summary>
public sealed class MyChatInfo : ChatMember
{
    private MyChatInfo() => Uid = ApplicationContext.Current.Uid;

    /// <summary>A new one after the player has changed to another account.</summary>
    public static MyChatInfo Instance => field?.Uid == ApplicationContext.Current.Uid ? field : field = new();

    public override string Name
    {
        get => ApplicationContext.Current.User.UserInfo.Name.Value;
        set => throw new NotSupportedException("The chat doesn't rename the player.");
    }
}
