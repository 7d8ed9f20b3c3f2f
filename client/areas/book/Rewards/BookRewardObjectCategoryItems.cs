using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Responses.Book;

namespace Solvane.Quorin.Areas.Book.Scripts.BookReward;

/// <param name="IsGet">Whether the player has reached what it is given for.</param>
public sealed record BookRewardItem(ISolvaneObject Item, bool IsGet);

/// <summary>The rewards of one kind among those given together.</summary>
public sealed class BookRewardObjectCategoryItems(ObjectCategory objectCategory, IReadOnlyCollection<IBookRewardResponse> rewards, bool isGet)
{
    /// <summary>The group of the character whose rewards they are; none for an accessory's.</summary>
    public int? CharacterId { get; } = rewards.FirstOrDefault(static reward => reward.CharacterGroupId != 0)?.CharacterGroupId;

    public ObjectCategory ObjectCategory => objectCategory;

    public ReactiveCollection<BookRewardItem> BookRewardItems { get; } =
        new(rewards.Select(reward => new BookRewardItem(SolvaneObjectBase.Create(reward.Item!), isGet)));
}
