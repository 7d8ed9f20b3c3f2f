using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Share.Responses.Book;

namespace Solvane.Quorin.Areas.Book.Scripts.AccessoryBook;

/// <summary>One quality of a recipe, and what the book gives for it.</summary>
/// <param name="userBook">None until the player has had such a piece.</param>
public sealed class AccessoryBookReward(AccessoryMaster master, UserAccessoryBookResponse? userBook)
{
    public IList<AccessoryBookRewardMasterResponse> Rewards => master.BookRewardMasters;

    public int AccessoryId => master.AccessoryId;

    public AccessoryQuality Quality => master.Quality;

    /// <summary>Never for one without rewards.</summary>
    public bool IsClear => Rewards is { Count: > 0 } && userBook is not null;

    public bool IsReceiveReward => userBook is { ReceiveReward: true };

    public bool IsSelfCraft => userBook is { IsSelfCraft: true };
}
