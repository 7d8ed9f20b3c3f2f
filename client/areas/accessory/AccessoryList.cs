/*
 * Holds the player's accessories by key and derives two values from them: a lookup by kind and the
 * total luck. Both are computed on first reading and kept until UpdateCache drops them. Add,
 * Remove and ReplaceAllByResponse change the stored pieces first and then call it, so code that
 * changes the collection by another way must call it too.
 */
using Solvane.Quorin.Data;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Accessory;

namespace Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>The player's accessories.</summary>
public sealed class AccessoryList(Accessory[] accessories) : SolvaneObjectUserDataCacheBase<Accessory, long>(accessories)
{
    private ILookup<int, Accessory>? byAccessoryId;
    private int? currentTotalLuck;

    /// <summary>Told once for each change.</summary>
    public Subject<Unit> OnUpdateAccessories { get; } = new();

    public ReactiveProperty<int> MaxHasNum => ApplicationContext.Current.User.UserInfo.AccessoryMaxHasNum;

    /// <summary>
    /// Also true when the player holds more than the maximum.
    /// </summary>
    public bool IsFull => All.Count >= MaxHasNum.Value;

    public ILookup<int, Accessory> ByAccessoryId => byAccessoryId ??= All.ToLookup(accessory => accessory.AccessoryId);

    /// <summary>What decides which accessories the player can make and wear.</summary>
    public int CurrentTotalLuck => currentTotalLuck ??= CalculateTotalLuck(All);

    /// <summary>The best of each recipe counts.</summary>
    public static int CalculateTotalLuck(IEnumerable<Accessory> accessories) =>
        accessories.GroupBy(accessory => accessory.RecipeId).Sum(recipe => recipe.Max(accessory => accessory.Luck));

    public int GetHasNumByAccessoryId(int accessoryId) => ByAccessoryId[accessoryId].Count();

    public void Add(params Accessory[] accessories)
    {
        ReplaceOrAdd(accessories);
        UpdateCache();
    }

    public void Update(Accessory newAccessory) => Add(newAccessory);

    public void Remove(long[] ids)
    {
        foreach (var id in ids)
        {
            // This is the base class's removal of a single key; listeners are told once, after the
            // loop.
            Remove(id);
        }

        UpdateCache();
    }

    public void ReplaceAllByResponse(AccessoryResponse[] accessoryResponses)
    {
        ReplaceAll([.. accessoryResponses.Select(response => new Accessory(response))]);
        UpdateCache();
    }

    public void UpdateCache()
    {
        // Both values are dropped before listeners are told, otherwise they would read the old
        // lookup and total.
        byAccessoryId = null;
        currentTotalLuck = null;
        OnUpdateAccessories.OnNext(Unit.Default);
    }
}
