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

    public BattleQuestMasterResponse(BattleQuestMasterRawResponse raw)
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
        PowerBoostFlags = raw.PowerBoostFlags;
        EventQuestDifficulty = raw.EventQuestDifficulty;
    }

    [Key(17)]
    public PowerBoostFlags PowerBoostFlags { get; set; }

    [Key(18)]
    public EventQuestDifficulty? EventQuestDifficulty { get; set; }
}
