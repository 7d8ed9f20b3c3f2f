/*
 * Adds the power boosts and the event difficulty to what BattleQuestView stores and looks up, and
 * is the form of a battle quest that MessagePack saves.
 */
using MessagePack;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Data.Quest;

/// <summary>A battle quest.</summary>
[MessagePackObject]
public sealed class BattleQuestMasterResponse : BattleQuestView, IBattleQuestMasterResponse
{
    public BattleQuestMasterResponse()
    {
    }

    /// <summary>
    /// The raw row serves as the terms that the base copies; WarningPower is handed over separately
    /// because the base takes it as its own argument.
    /// </summary>
    public BattleQuestMasterResponse(BattleQuestMasterRawResponse raw)
        : base(raw, raw.WarningPower) => (PowerBoostFlags, EventQuestDifficulty) = (raw.PowerBoostFlags, raw.EventQuestDifficulty);

    /// <summary>
    /// Keys go on from the base class, which takes 0 to 16; a number used in both would clash.
    /// </summary>
    [Key(17)]
    public PowerBoostFlags PowerBoostFlags { get; set; }

    [Key(18)]
    public EventQuestDifficulty? EventQuestDifficulty { get; set; }
}
