/*
 * Indexes the character book's rewards in two ways: by group and category together, and by group
 * alone. Both are lookups, so a key can have several rewards, and a key without any yields an
 * empty sequence, not an exception.
 */
using Solvane.Share.Responses.Book;

namespace Solvane.Quorin.Data.Book;

/// <summary>What the character book gives at each stage.</summary>
public static class CharacterBookRewardMasterCache
{
    internal static readonly MasterTable<(int, CharacterBookRewardCategory), CharacterBookRewardMasterResponse> Table =
        new(nameof(CharacterBookRewardMasterCache), data => data.CharacterBookRewardMasterResponse, reward => (reward.CharacterGroupId, reward.RewardCategory));

    private static readonly TableIndex<int, CharacterBookRewardMasterResponse> byGroup = Table.By(reward => reward.CharacterGroupId);

    public static ILookup<(int CharacterGroupId, CharacterBookRewardCategory RewardCategory), CharacterBookRewardMasterResponse> ByCharacterGroupIdAndRewardCategory => Table.Groups;

    public static ILookup<int, CharacterBookRewardMasterResponse> ByCharacterGroupId => byGroup.Groups;
}
