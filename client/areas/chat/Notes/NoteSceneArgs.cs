using Solvane.Quorin.Areas.Chat.Scripts;
using Solvane.Quorin.Areas.Chat.Scripts.Note;

namespace Solvane.Quorin.Areas.Chat.Scenes;

public sealed class NoteTopSceneArgs() : SceneArgsBase(SceneNames.NoteTop)
{
    public required ChatRoomClient ChatRoomClient { get; init; }

    /// <summary>Without them, the screen asks the server.</summary>
    public Note[]? Notes { get; set; }
}

public sealed class NoteDetailSceneArgs(ChatRoomClient chatRoomClient, long topicId) : SceneArgsBase(SceneNames.NoteDetail)
{
    public NoteDetailSceneArgs(ChatRoomClient chatRoomClient, NoteDetail noteDetail)
        : this(chatRoomClient, noteDetail.TopicId) => NoteDetail = noteDetail;

    public ChatRoomClient ChatRoomClient => chatRoomClient;

    public long TopicId => topicId;

    /// <summary>Without it, the screen asks the server.</summary>
    public NoteDetail? NoteDetail { get; }

    /// <summary>The bar for comments is there from the start.</summary>
    public bool IsDirectComment { get; set; }
}

/// <param name="topicId">None for a new note.</param>
/// <param name="comment">The comment to change; none to write or change a note.</param>
public sealed class NoteEditSceneArgs(ChatRoomClient chatRoomClient, long? topicId, NoteComment? comment) : SceneArgsBase(SceneNames.NoteEdit)
{
    public ChatRoomClient ChatRoomClient => chatRoomClient;

    public long? TopicId => topicId;

    public NoteComment? Comment => comment;
}

public sealed class NoteLikeSceneArgs(Note note) : SceneArgsBase(SceneNames.NoteLike)
{
    public Note Note => note;
}
