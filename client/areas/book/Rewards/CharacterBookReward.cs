using Solvane.Quorin.Areas.Book.Scripts.BookReward;
using Solvane.Share.Responses.Book;

namespace Solvane.Quorin.Areas.Book.Scripts.CharacterBook;

/// <summary>One thing to reach with a character, and what the book gives for it.</summary>
/// <param name="userBook">None until the player has reached it.</param>
public sealed class CharacterBookReward(
    int characterGroupId, CharacterBookRewardCategory rewardCategory, IEnumerable<CharacterBookRewardMasterResponse> rewardMasterResponses,
    UserCharacterBookResponse? userBook)
{
    public ReactiveCollection<BookRewardObjectCategoryItems> ObjectCategoryItems => field ??= new(rewardMasterResponses
        .GroupBy(static reward => reward.Item.ObjectCategory)
        .Select(kind => new BookRewardObjectCategoryItems(kind.Key, [.. kind], IsClear)));

    public int CharacterGroupId => characterGroupId;

    public CharacterBookRewardCategory RewardCategory => rewardCategory;

    public bool IsClear => userBook is not null;

    public string TitleName => rewardCategory.ToTermText();

    public bool IsReceiveReward => userBook is { ReceiveReward: true };

    public bool IsWaiting => IsClear && !IsReceiveReward;
}
