using Solvane.Share.Logics;
using Solvane.Share.Responses.Avatar;

namespace Solvane.Share.Responses.Chat;

[MessagePackObject]
public class NoteTopicCommentResponse
{
    /// <summary>The chat room of the note board.</summary>
    [Key(0)]
    public ChatRoomId RoomId { get; set; }

    [Key(1)]
    public string RoomName { get; set; } = null!;

    [Key(2)]
    public long TopicId { get; set; }

    [Key(3)]
    public long MessageId { get; set; }

    /// <summary>Author's user id.</summary>
    [Key(4)]
    public uint Uid { get; set; }

    /// <summary>Author's name.</summary>
    [Key(5)]
    public string UserName { get; set; } = null!;

    /// <summary>Job shown with the author.</summary>
    [Key(6)]
    public int DisplayJobId { get; set; }

    [Key(7)]
    public string Comment { get; set; } = null!;

    /// <summary>Stamp posted with the comment.</summary>
    [Key(8)]
    public int StampId { get; set; }

    /// <summary>When the comment was posted.</summary>
    [Key(9)]
    public DateTime? CreatedDate { get; set; }

    /// <summary>Author's avatar look.</summary>
    [Key(10)]
    public AvatarInfoResponse AvatarInfo { get; set; } = null!;
}

/// <summary>A topic with its comments.</summary>
[MessagePackObject]
public class NoteTopicDetailResponse
{
    [Key(0)]
    public NoteTopicResponse Topic { get; set; } = null!;

    [Key(1)]
    public NoteTopicCommentResponse[] Comments { get; set; } = null!;
}

/// <summary>One topic of a note board.</summary>
[MessagePackObject]
public class NoteTopicResponse
{
    /// <summary>The chat room of the note board.</summary>
    [Key(0)]
    public ChatRoomId RoomId { get; set; }

    [Key(1)]
    public string RoomName { get; set; } = null!;

    [Key(2)]
    public long TopicId { get; set; }

    /// <summary>Author's user id.</summary>
    [Key(3)]
    public uint Uid { get; set; }

    /// <summary>Author's name.</summary>
    [Key(4)]
    public string UserName { get; set; } = null!;

    /// <summary>Job shown with the author.</summary>
    [Key(5)]
    public int DisplayJobId { get; set; }

    /// <summary>Text of the topic.</summary>
    [Key(6)]
    public string Message { get; set; } = null!;

    /// <summary>Stamp posted with the topic.</summary>
    [Key(7)]
    public int StampId { get; set; }

    [Key(8)]
    public int CommentCount { get; set; }

    [Key(9)]
    public Dictionary<uint, int> LikeUidDictionary { get; set; } = null!;

    /// <summary>When the topic was posted.</summary>
    [Key(10)]
    public DateTime? CreatedDate { get; set; }

    /// <summary>Author's avatar look.</summary>
    [Key(11)]
    public AvatarInfoResponse AvatarInfo { get; set; } = null!;

    /// <summary>The topic has been deleted.</summary>
    [Key(12)]
    public bool Deleted { get; set; }
}
