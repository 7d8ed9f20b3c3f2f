using Solvane.Quorin.Data.Battle;
using Solvane.Share.Responses.Battle;
using Solvane.Share.Responses.Chat;

namespace Solvane.Quorin.Areas.Battle.Scripts.Message;

/// <summary>Something for the bubble of a player.</summary>
public sealed class BattleAvatarMessage(BattleAvatarMessageType serifType, TextMessageBodyResponse? body, AutoSerifType? autoSerifType = null)
{
    public BattleAvatarMessageType SerifType => serifType;

    public AutoSerifType? AutoSerifType => autoSerifType;

    /// <summary>The text, or the id of the stamp.</summary>
    public string Message { get; } = body?.Text ?? "";
}

/// <summary>All that one player says in a battle.</summary>
public sealed class BattleAvatarMessenger : DisposableLogicBase
{
    public BattleAvatarMessenger(IObservable<BattleAvatarMessage> messages, bool isFriendlyMember) =>
        (Message, IsFriendlyMember) = (messages.ToReadOnlyReactiveProperty().AddTo(LifetimeDisposables), isFriendlyMember);

    public IReadOnlyReactiveProperty<BattleAvatarMessage> Message { get; }

    public bool IsFriendlyMember { get; }
}

/// <summary>A line of an enemy.</summary>
public sealed class BattleMessage(int messageId)
{
    private readonly BattleMessageMasterResponse? master = BattleMessageMasterCache.ByMessageId.GetValueOrDefault(messageId);

    /// <summary>Empty if the line is unknown.</summary>
    public string Message => master?.Message ?? "";

    public int Order => master?.Order ?? 0;
}
