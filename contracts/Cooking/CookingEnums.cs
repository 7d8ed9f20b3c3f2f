namespace Solvane.Share.Enums;

public enum CookingEmotionType
{
    SoSo = 1,
    Ordinary = 2,
    Tasty = 3,
    VeryTasty = 4,
    Superb = 5,
}

public enum CookingEventStatus
{
    Running = 0,
    OutOfEventPeriod = 100,
    NotInGuild = 101,
    DuringGuildBattle = 102,
    UnionInfoUpdating = 103,
    BeforeEventRelease = 200,
}

public enum CookingFacialExpressionType
{
    Normal = 1,
}

public enum CookingLogCategory
{
    IngredientAdded = 1,
    General = 99,
}

public enum CookingMaterialCategory
{
    [Term(Term.Cooking.CookingMaterialCategoryMeet)]
    Meat = 1,

    [Term(Term.Cooking.CookingMaterialCategoryFish)]
    Fish = 2,

    [Term(Term.Cooking.CookingMaterialCategoryVegetable)]
    Vegetable = 3,

    [Term(Term.Cooking.CookingMaterialCategoryMilk)]
    Dairy = 4,

    [Term(Term.Cooking.CookingMaterialCategoryGrain)]
    Grain = 5,

    [Term(Term.Cooking.CookingMaterialCategoryLiquor)]
    Liquor = 6,
}

[Flags]
public enum CookingMaterialGetTypes
{
    None = 0,
    Quest = 1,
    MyTown = 2,
    Bazaar = 4,
    Shop = 8,
    All = 15,
}

[Flags]
public enum CookingMaterialUseTypes
{
    None = 0,
    Crafting = 1,
    CharacterEvolution = 2,
    DeckAccessorySlotUnlock = 4,
    All = 7,
}

public enum CookingPotType
{
    Iron = 1,
    Copper = 2,
    Silver = 3,
    Gold = 4,
}

public enum CookingQuality
{
    [Term(Term.Cooking.CookingQualityN)]
    C = 10,

    [Term(Term.Cooking.CookingQualityHQ)]
    HQ = 20,

    [Term(Term.Cooking.CookingQualitySHQ)]
    SHQ = 30,
}

public enum CookingRank
{
    [Term(Term.Cooking.CookingRankN)]
    N = 100,

    [Term(Term.Cooking.CookingRankR)]
    R = 200,

    [Term(Term.Cooking.CookingRankSR)]
    SR = 300,

    [Term(Term.Cooking.CookingRankSSR)]
    SSR = 400,
}

public enum CookingRewardType
{
    User = 10,
    Guild = 20,
    Union = 30,
}
