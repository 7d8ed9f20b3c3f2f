using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Data.Accessory;
using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.Book.Scripts.BookRewardDetail;

public enum BookRewardDetailType
{
    Character,
    Accessory,
}

/// <summary>One reward of an entry, as a row of its list.</summary>
/// <param name="icons">The entry's pictures, which take turns.</param>
public abstract class BookRewardUnitBase(IObservable<Sprite?[]> icons, ISolvaneObject rewardItem, bool isCleared, bool isJustClear)
{
    public Subject<Unit> OnClearEffect { get; } = new();

    public abstract string RewardCategoryName { get; }

    public abstract bool IsAccessory { get; }

    public abstract string RewardCategoryDesc { get; }

    public IObservable<Sprite?[]> Icons { get; set; } = icons;

    public ISolvaneObject RewardItem { get; set; } = rewardItem;

    /// <summary>The player has reached it.</summary>
    public bool IsCleared { get; set; } = isCleared;

    /// <summary>The player has received it just now.</summary>
    public bool IsJustClear { get; set; } = isJustClear;

    /// <summary>Works once.</summary>
    public void ClearEffect()
    {
        OnClearEffect.OnNext(Unit.Default);
        OnClearEffect.OnCompleted();
    }
}

public sealed class CharacterBookRewardUnit(
    CharacterBookRewardCategory bookRewardCategory, IObservable<Sprite?[]> icons, ISolvaneObject rewardItem, bool isCleared, bool isJustClear)
    : BookRewardUnitBase(icons, rewardItem, isCleared, isJustClear)
{
    public override string RewardCategoryName => bookRewardCategory.ToTermText();

    public override bool IsAccessory => false;

    public override string RewardCategoryDesc => ((CharacterBookRewardDescCategory)bookRewardCategory).ToTermText();
}

public sealed class AccessoryBookRewardUnit(int accessoryId, IObservable<Sprite?[]> icons, ISolvaneObject rewardItem, bool isCleared, bool isJustClear)
    : BookRewardUnitBase(icons, rewardItem, isCleared, isJustClear)
{
    public AccessoryMaster AccessoryMaster { get; } = AccessoryMasterCache.ByAccessoryId[accessoryId];

    public override string RewardCategoryName => Term.Book.FirstProductionReward.GetTerm();

    public override bool IsAccessory => true;

    public override string RewardCategoryDesc => Term.Book.FirstProductionRewardDesc.GetTermFormat(AccessoryMaster.Quality.ToTermText());
}
