namespace Solvane.Quorin.Features.UI.Icons;

/// <summary>The pictures and effects with which a quest's rewards and missions are told.</summary>
public class QuestResultSpriteSelector : TalmetBehaviour
{
    /// <summary>For first clears, hosts, bosses and helpers.</summary>
    [Stored]
    public Sprite[] RewardTagSprites { get; set; } = [];

    [Stored]
    public Sprite[] LuckBonusTagSprites { get; set; } = [];

    [Stored]
    public Sprite[] ChainBonusTagSprites { get; set; } = [];

    [Stored]
    public Sprite? TreasureHuntTagSprite { get; set; }

    [Stored]
    public Sprite? NoContinueTagSprite { get; set; }

    /// <summary>One for each kind of treasure box.</summary>
    [Stored]
    public SceneObject[] TreasureEffectPrefabs { get; set; } = [];

    [Stored]
    public SceneObject? ItemGetEffectPrefab { get; set; }

    /// <summary>For normal and hard missions.</summary>
    [Stored]
    public Sprite[] MissionCrownSprites { get; set; } = [];

    /// <inheritdoc cref="MissionCrownSprites"/>
    [Stored]
    public SceneObject[] MissionCrownEffectPrefabs { get; set; } = [];

    [Stored]
    public SceneObject? MissionPanelEffectPrefab { get; set; }

    [Stored]
    public Sprite? ClearRewardTagSprite { get; set; }

    [Stored]
    public Sprite? FreeDropTagSprite { get; set; }

    [Stored]
    public Sprite? GuildAndUnionBonusTagSprite { get; set; }

    public SceneObject GetTreasureBoxEffect(int boxType) => TreasureEffectPrefabs[boxType];

    /// <summary>What says why a reward was given; none for ordinary drops.</summary>
    public Sprite? GetRewardCategoryTagSprite(QuestBattleRewardCategory category, int luckBonusPosition) => category switch
    {
        QuestBattleRewardCategory.Luck => LuckBonusTagSprites[luckBonusPosition],
        QuestBattleRewardCategory.FirstClear => RewardTagSprites[0],
        QuestBattleRewardCategory.Host => RewardTagSprites[1],
        QuestBattleRewardCategory.BossDrop => RewardTagSprites[2],
        QuestBattleRewardCategory.FirstClearSupport => RewardTagSprites[3],
        QuestBattleRewardCategory.ChainOneStar => ChainBonusTagSprites[0],
        QuestBattleRewardCategory.ChainTwoStars => ChainBonusTagSprites[1],
        QuestBattleRewardCategory.ChainThreeStars => ChainBonusTagSprites[2],
        QuestBattleRewardCategory.TreasureHunt => TreasureHuntTagSprite,
        QuestBattleRewardCategory.NoContinue => NoContinueTagSprite,
        QuestBattleRewardCategory.QuestClearReward => ClearRewardTagSprite,
        QuestBattleRewardCategory.FreeDrop => FreeDropTagSprite,
        QuestBattleRewardCategory.GuildAndUnionBonus => GuildAndUnionBonusTagSprite,
        _ => null,
    };

    public Sprite GetMissionCrownDesableSprite(QuestMissionType missionType) => MissionCrownSprites[IndexOf(missionType)];

    public SceneObject GetMissionCrownPrefab(QuestMissionType missionType) => MissionCrownEffectPrefabs[IndexOf(missionType)];

    private static int IndexOf(QuestMissionType missionType) => missionType == QuestMissionType.Hard ? 1 : 0;
}
