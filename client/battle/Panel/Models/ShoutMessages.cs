using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;

namespace Solvane.Quorin.Areas.Battle.Scripts.Message;

/// <summary>A line that runs across the screen of everybody in a battle.</summary>
public abstract class ShoutMessageBase(string? name, TextMessageBodyResponse? body)
{
    public string? Name => name;

    public string Body { get; } = body?.Text ?? "";
}

public sealed class ShoutMessage(string? name, TextMessageBodyResponse? body) : ShoutMessageBase(name, body);

/// <summary>A line of a guild battle, which may come from another of its fields.</summary>
public abstract class GuildBattleShoutMessageBase(string? name, ChatRoomIdType chatRoomIdType, bool isOtherField, TextMessageBodyResponse? body)
    : ShoutMessageBase(name, body)
{
    public ChatRoomIdType ChatRoomIdType => chatRoomIdType;

    public bool IsOtherField => isOtherField;
}

public sealed class GuildBattleShoutMessage(string? name, ChatRoomIdType chatRoomIdType, bool isOtherField, TextMessageBodyResponse? body)
    : GuildBattleShoutMessageBase(name, chatRoomIdType, isOtherField, body);

/// <summary>The report of a deed.</summary>
public sealed class GuildBattleFeedMessage(
    string? name, ChatRoomIdType chatRoomIdType, bool isOtherField, TextMessageBodyResponse? body, GoisuGrade grade, uint point, bool isEnemy)
    : GuildBattleShoutMessageBase(name, chatRoomIdType, isOtherField, body)
{
    public GoisuGrade Grade => grade;

    public uint Point => point;

    /// <summary>The other guild did it.</summary>
    public bool IsEnemy => isEnemy;
}

/// <summary>The latest shout of a battle.</summary>
public sealed class ShoutModel : DisposableLogicBase
{
    public ShoutModel(IObservable<ShoutMessageBase> messages) => Message = messages.ToReadOnlyReactiveProperty().AddTo(LifetimeDisposables);

    public IReadOnlyReactiveProperty<ShoutMessageBase> Message { get; }
}
