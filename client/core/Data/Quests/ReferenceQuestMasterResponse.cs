using MessagePack;
using Solvane.Share.Responses.Quest;

namespace Solvane.Quorin.Data.Quest;

/// <summary>A battle quest that stands in for another one when quests are picked.</summary>
[MessagePackObject]
public sealed class ReferenceQuestMasterResponse : BattleQuestView, IBattleQuestMasterResponse
{
    public ReferenceQuestMasterResponse()
    {
    }

    public ReferenceQuestMasterResponse(ReferenceQuestMasterRawResponse raw)
        : base(raw, raw.WarningPower)
    {
    }

    public PowerBoostFlags PowerBoostFlags => Battle?.PowerBoostFlags ?? PowerBoostFlags.None;

    public EventQuestDifficulty? EventQuestDifficulty => Battle?.EventQuestDifficulty;

    /// <summary>The battle quest of the same id and difficulty.</summary>
    private BattleQuestMasterRawResponse? Battle => BattleQuestMasterCache.ByQuestIdAndDifficulty.GetValueOrDefault(Id);
}
