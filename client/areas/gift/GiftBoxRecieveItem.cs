using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.Menu.Scripts;

/// <summary>How many things of a kind came out of gifts.</summary>
/// <param name="name">That of the thing, where there is only one of the kind.</param>
public sealed class GiftBoxRecieveItem(ObjectCategory category, int num, string unit, string? name = null)
{
    public ObjectCategory Category { get; } = category;

    public string CategoryName { get; } = name ?? category.ToTermText();

    public long Num { get; } = num;

    public string Unit { get; } = unit;

    /// <summary>Its picture stands for the kind.</summary>
    public ISolvaneObject? Sample { get; init; }

    /// <summary>The names of different things that are counted together; empty if there is only one.</summary>
    public string Contents { get; init; } = "";

    /// <summary>One for each kind, in the order of the kinds.</summary>
    public static IEnumerable<GiftBoxRecieveItem> CreateGiftBoxReceiveItem(IEnumerable<ISolvaneObject> solvaneObjects) => solvaneObjects
        .GroupBy(static item => item.ObjectCategory)
        .OrderBy(static kind => kind.Key)
        .Select(static kind =>
        {
            var different = kind.DistinctBy(static item => item.ObjectId).ToArray();
            var name = different is [var sole] ? sole.Name : null;
            return new GiftBoxRecieveItem(kind.Key, kind.Sum(static item => item.Num), different[0].Unit, name)
            {
                Sample = different[0],
                Contents = name is null ? string.Join('、', different.Select(static item => item.Name)) : "",
            };
        });
}
