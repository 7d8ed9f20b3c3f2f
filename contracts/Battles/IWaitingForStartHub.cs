using System.Reactive;
using Solvane.Share.HubResponses.Battle;

namespace Solvane.ServiceDefinitions.Hubs.Battle;

public interface IWaitingForStartHub
{
    /// <summary>Extends the wait for other players before the start.</summary>
    UnaryResult<Unit> ExtendWaitForStartAsync();

    /// <summary>Starts the battle at once, without waiting further.</summary>
    UnaryResult<Unit> StartImmediateAsync();

    /// <summary>Shows an emote of the player to the others on the field.</summary>
    UnaryResult<Unit> EmoteAsync(int emotionId);

    /// <summary>The wait before the battle starts, in milliseconds.</summary>
    StreamingResult<int> OnWaitingForStart();

    /// <summary>The wait after an extension, in milliseconds.</summary>
    StreamingResult<int> OnWaitForStartExtended();

    /// <summary>An emote of a player on the field.</summary>
    StreamingResult<EmoteResponse> OnEmote();
}
