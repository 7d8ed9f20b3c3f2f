using Solvane.Share.Logics;

namespace Solvane.Share.HubResponses.Battle;

[Union(0, typeof(BattleFeedResponse))]
[Union(1, typeof(GuildBattleFeedResponse))]
public interface IBattleFeedResponse
{
}

[MessagePackObject]
public class BattleActivityResponse
{
    [Key(0)]
    public BattleActivityType Type { get; set; }

    [Key(1)]
    public int Value1 { get; set; }

    /// <summary>For HealHp the battle member id of the member that healed.</summary>
    [Key(2)]
    public int Value2 { get; set; }

    /// <summary>How the number is shown.</summary>
    [Key(3)]
    public NumberPresentationType NumberPresentationType { get; set; }

    /// <summary>Number-image set that shows the number.</summary>
    [Key(4)]
    public int NumberAssetId { get; set; }

    /// <summary>Count of the action within its execution.</summary>
    [Key(5)]
    public int ActionCount { get; set; }

    [Key(6)]
    public string Param { get; set; } = null!;
}

[MessagePackObject]
public class BattleFeedResponse : IBattleFeedResponse
{
    /// <summary>Kind of acclaim.</summary>
    [Key(0)]
    public GoisuId GoisuId { get; set; }

    /// <summary>Grade of the acclaim.</summary>
    [Key(1)]
    public GoisuGrade GoisuGrade { get; set; }

    /// <summary>Acclaim points the entry adds.</summary>
    [Key(2)]
    public uint Point { get; set; }

    /// <summary>User id of the user the entry comes from.</summary>
    [Key(3)]
    public uint? SenderUid { get; set; }

    /// <summary>Execution the acclaim belongs to.</summary>
    [Key(4)]
    public int ExecutionId { get; set; }

    /// <summary>Battlefield the entry concerns.</summary>
    [Key(5)]
    public ChatRoomIdType Field { get; set; }

    /// <summary>Arguments of the acclaim text.</summary>
    [Key(6)]
    public int[] Args { get; set; } = null!;
}

[MessagePackObject]
public class EmoteResponse
{
    /// <summary>Battle member id of the player who sent the emote.</summary>
    [Key(0)]
    public int MemberId { get; set; }

    /// <summary>Id of the emotion in the emotion master table.</summary>
    [Key(1)]
    public int EmotionId { get; set; }
}

[MessagePackObject]
public class ErrorMessageHubResponse
{
    [Key(0)]
    public bool RequireReturnToTitle { get; set; }

    /// <summary>Title of the message popup.</summary>
    [Key(1)]
    public string Title { get; set; } = null!;

    /// <summary>Body of the message popup.</summary>
    [Key(2)]
    public string Message { get; set; } = null!;
}

[MessagePackObject]
public class GuildBattleFeedResponse : BattleFeedResponse
{
    /// <summary>Text that opens the feed line, followed by the acclaim's text and a closing ！.</summary>
    [Key(7)]
    public string Subject { get; set; } = null!;
}

[MessagePackObject]
public class MemberActivityResponse
{
    /// <summary>Battle member id of the member the activities happened to.</summary>
    [Key(0)]
    public int MemberId { get; set; }

    /// <summary>The member was hit by the execution.</summary>
    [Key(1)]
    public bool IsHit { get; set; }

    /// <summary>The member's activities, in order.</summary>
    [Key(2)]
    public BattleActivityResponse[] Activities { get; set; } = null!;
}
