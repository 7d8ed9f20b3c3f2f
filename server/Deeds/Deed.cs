namespace Solvane.Server;

/// <summary>What players do, as missions count it. Where a deed has a subject, it is named here.</summary>
public enum Deed
{
    /// <summary>Once a day.</summary>
    Login,

    /// <summary>The highest reached.</summary>
    Rank,
    SpendStamina,
    SpendGil,
    SpendJewels,
    OpenGift,

    /// <summary>Subject: the quest.</summary>
    ClearQuest,
    ClearMainQuest,

    /// <summary>Subject: the quest group.</summary>
    ClearEventQuest,
    ClearQuestTogether,
    AchieveQuestMission,

    /// <summary>Subject: the enemy.</summary>
    DefeatEnemy,
    ReadStory,
    OpenTreasure,
    ClearTraining,

    GrowCharacter,

    /// <summary>The highest reached.</summary>
    CharacterLevel,
    GrowSkill,
    Evolve,
    ReceiveBookReward,
    EditDeck,

    /// <summary>The highest reached.</summary>
    DeckPower,
    EquipAccessory,
    UnlockAccessorySlot,
    EditAvatar,
    EditProfile,

    /// <summary>Subject: the recipe.</summary>
    Craft,

    /// <summary>The highest reached.</summary>
    CrafterLevel,
    Mix,
    LimitBreak,
    Dissolve,
    Remake,

    ActivateJobNode,
    ReleaseJob,
    MasterJob,
    Gather,

    /// <summary>The highest sum of all places' levels.</summary>
    GatherLevel,
    Expedition,
    HelpGather,
    Exchange,

    Summon,
    BuyInShop,
    SellInShop,
    ListInMarket,
    BuyInMarket,
    SellInMarket,

    SendMessage,
    SendStamp,
    SendPresent,
    MakeFriend,
    FightInColosseum,
    WinInColosseum,

    JoinGuild,
    FightGuildBattle,
    WinGuildBattle,
    Cook,
    EatDish,

    AchieveDailyMission,
    AchieveWeeklyMission,
}
