/*
 * Holds what notes and comments share: room, topic, author, stamp and date, set by the derived
 * classes through protected init. From these it works out what the presenters show, such as the
 * icon, the date text and whether the post is the player's own. AsDetail turns the server's
 * replies into NoteDetail objects for the derived classes.
 */
using System.Globalization;
using Solvane.Quorin.Features.AvatarIcon;
using Solvane.ServiceDefinitions.Api;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Avatar;
using Solvane.Share.Responses.Chat;
using Talmet.Core;

namespace Solvane.Quorin.Areas.Chat.Scripts.Note;

/// <summary>Something that a player has written on a room's board: a note, or a comment on one.</summary>
public abstract class NotePost
{
    public const string DateFormatShort = "MM/dd HH:mm";
    public const string DateFormatLong = "yyyy/MM/dd HH:mm";

    public static uint OwnUid => ApplicationContext.Current.Uid;

    public ChatRoomId RoomId { get; protected init; }

    /// <summary>Names the note; 0 for one that isn't written yet.</summary>
    public long TopicId { get; protected init; }

    public uint Uid { get; protected init; }

    public string UserName { get; protected init; } = "";

    public int DisplayJobId { get; protected init; }

    public AvatarInfoResponse? AvatarInfo { get; protected init; }

    /// <summary>0 for none.</summary>
    public int StampId { get; protected init; }

    public DateTime CreatedDate { get; protected init; }

    public bool IsOwn => Uid == OwnUid;

    /// <summary>
    /// Null without avatar data, so users of the icon must allow for that.
    /// </summary>
    public AvatarIconParameter? AvatarIcon => AvatarInfo is null ? null : new(DisplayJobId, AvatarInfo);

    protected static IChat Api => new SolvaneClient().Chat;

    /// <summary>
    /// The year is left out only while it is the current one: a post from late December gains its
    /// year once January comes. The invariant culture keeps "/" and ":" from turning into local
    /// separators.
    /// </summary>
    public string GetCreatedDateString() => CreatedDate.ToString(CreatedDate.Year == SystemClock.Now.Year ? DateFormatShort : DateFormatLong, CultureInfo.InvariantCulture);

    protected static IObservable<NoteDetail> AsDetail(IObservable<NoteTopicDetailResponse> call) => call.Select(static reply => new NoteDetail(reply));
}
