using Solvane.Quorin.Areas.Chat.Scripts.Note;
using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Chat.Scenes;

/// <summary>Notes belong to a room, whichever one the chat shows meanwhile.</summary>
public sealed class NoteTopSceneArgs(ChatRoomId roomId) : SceneArgsBase(SceneNames.NoteTop)
{
    public ChatRoomId RoomId => roomId;

    /// <summary>Without them, the screen asks the server.</summary>
    public Note[]? Notes { get; set; }
}

public sealed class NoteDetailSceneArgs(ChatRoomId roomId, long topicId) : SceneArgsBase(SceneNames.NoteDetail)
{
    public NoteDetailSceneArgs(NoteDetail noteDetail)
        : this(noteDetail.RoomId, noteDetail.TopicId) => NoteDetail = noteDetail;

    public ChatRoomId RoomId => roomId;

    public long TopicId => topicId;

    /// <summary>Without it, the screen asks the server.</summary>
    public NoteDetail? NoteDetail { get; }

    /// <summary>The bar for comments is there from the start.</summary>
    public bool IsDirectComment { get; set; }
}

/// <param name="topicId">None for a new note.</param>
/// <param name="comment">The comment to change; none to write or change a note.</param>
public sealed class NoteEditSceneArgs(ChatRoomId roomId, long? topicId, NoteComment? comment) : SceneArgsBase(SceneNames.NoteEdit)
{
    public ChatRoomId RoomId => roomId;

    public long? TopicId => topicId;

    public NoteComment? Comment => comment;
}

public sealed class NoteLikeSceneArgs(Note note) : SceneArgsBase(SceneNames.NoteLike)
{
    public Note Note => note;
}
