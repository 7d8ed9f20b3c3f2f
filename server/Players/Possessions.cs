using Solvane.Share.Enums;
using Solvane.Share.Responses.Shared.GettingItems;
using Solvane.Share.Responses.SolvaneObject;
using Solvane.Share.Responses.User;

namespace Solvane.Server;

/// <summary>Puts things into players' hands.</summary>
internal sealed class Possessions(PlayerRecords records, CharacterRecords characters, CharacterArrivals arrivals, TimeProvider time)
{
    public static Reward ToReward(SolvaneObjectResponse item) => new(item.ObjectCategory, item.ObjectId, item.Num);

    public static SolvaneObjectResponse ToRecord(Reward reward) =>
        new() { ObjectCategory = reward.Category, ObjectId = reward.Id, Num = reward.Count, Name = "", Description = "" };

    public static bool CanGive(ObjectCategory category) => category
        is ObjectCategory.Jewel or ObjectCategory.Gil or ObjectCategory.Character or ObjectCategory.CharacterGrowMaterial or ObjectCategory.ConsumableItem;

    /// <summary>Tells what has become of each character among the rewards.</summary>
    public GotCharacterResponse[] Give(Player player, Reward reward)
    {
        switch (reward.Category)
        {
            case ObjectCategory.Jewel:
                player.Jewels += reward.Count;
                break;
            case ObjectCategory.Gil:
                player.Gil += reward.Count;
                break;
            case ObjectCategory.Character:
                return [.. Enumerable.Range(0, reward.Count).Select(_ => Welcome(player, reward.Id))];
            case ObjectCategory.CharacterGrowMaterial:
                Add(player.GrowMaterials, reward);
                break;
            case ObjectCategory.ConsumableItem:
                Add(player.Items, reward);
                break;
            default:
                throw new NotSupportedException($"Nobody can have {reward.Count} of {reward.Category} {reward.Id} yet.");
        }

        return [];
    }

    /// <summary>Leaves something in the gift box.</summary>
    public void Send(Player player, string message, Reward reward) =>
        player.Gifts.Add(new() { Id = ++player.LastGiftId, Message = message, Reward = reward, Received = time.GetUtcNow() });

    /// <summary>What may have changed by a reward.</summary>
    public SolvaneUserDataResponse Of(Player player) => new()
    {
        User = records.User(player),
        Jewels = PlayerRecords.Jewels(player),
        Characters = characters.Of(player),
        GrowMaterials = PlayerRecords.GrowMaterials(player),
        Items = PlayerRecords.Items(player),
    };

    private static void Add(Dictionary<int, int> counts, Reward reward) => counts[reward.Id] = counts.GetValueOrDefault(reward.Id) + reward.Count;

    private GotCharacterResponse Welcome(Player player, int characterId)
    {
        var got = arrivals.Welcome(player, characterId);
        foreach (var excess in got.LevelExcessRewards.Concat(got.SkillLevelExcessRewards))
        {
            Give(player, ToReward(excess));
        }

        return got;
    }
}
