using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.Menu.Scripts;

/// <summary>How many things of a kind came out of gifts.</summary>
public sealed class GiftBoxRecieveItem(ObjectCategory category, int num, string unit)
{
    public ObjectCategory Category { get; } = category;

    public string CategoryName { get; } = category.ToTermText();

    public long Num { get; } = num;

    public string Unit { get; } = unit;

    /// <summary>Its picture stands for the kind.</summary>
    public ISolvaneObject? Sample { get; init; }

    /// <summary>The names of the things that are counted together. Money and the like have none but that of their kind.</summary>
    public string Contents { get; init; } = "";

    /// <summary>One for each kind, in the order of the kinds.</summary>
    public static IEnumerable<GiftBoxRecieveItem> CreateGiftBoxReceiveItem(IEnumerable<ISolvaneObject> solvaneObjects) => solvaneObjects
        .GroupBy(static item => item.ObjectCategory)
        .OrderBy(static kind => kind.Key)
        .Select(static kind =>
        {
            var first = kind.First();
            return new GiftBoxRecieveItem(kind.Key, kind.Sum(static item => item.Num), first.Unit)
            {
                Sample = first,
                Contents = string.Join('、', kind.Select(static item => item.Name).Distinct().Where(name => name != kind.Key.ToTermText())),
            };
        });
}
