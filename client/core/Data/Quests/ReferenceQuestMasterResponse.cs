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
    {
        QuestId = raw.QuestId;
        Difficulty = raw.Difficulty;
        RoleLimitationId = raw.RoleLimitationId;
        CpuPlayerSetId = raw.CpuPlayerSetId;
        AppropriateRank = raw.AppropriateRank;
        UseStamina = raw.UseStamina;
        TimeLimit = raw.TimeLimit;
        PlayerExp = raw.PlayerExp;
        Gil = raw.Gil;
        QuestBattleBgmSetId = raw.QuestBattleBgmSetId;
        MaxContinueCount = raw.MaxContinueCount;
        BattleQuestFlags = raw.BattleQuestFlags;
        QuestStageDropSetId = raw.QuestStageDropSetId;
        PlayerPositionPatternId = raw.PlayerPositionPatternId;
        PowerLimit = raw.PowerLimit;
        RecommendedPower = raw.RecommendedPower;
        WarningPower = raw.WarningPower;
    }

    public PowerBoostFlags PowerBoostFlags => Battle?.PowerBoostFlags ?? PowerBoostFlags.None;

    public EventQuestDifficulty? EventQuestDifficulty => Battle?.EventQuestDifficulty;

    /// <summary>The battle quest of the same id and difficulty.</summary>
    private BattleQuestMasterRawResponse? Battle => BattleQuestMasterCache.ByQuestIdAndDifficulty.GetValueOrDefault(Id);
}
