using Solvane.Share.Enums;
using Solvane.Share.Responses.SolvaneObject;
using Solvane.Share.Responses.User;

namespace Solvane.Server;

/// <summary>Puts things into players' hands.</summary>
internal sealed class Possessions(PlayerRecords records, TimeProvider time)
{
    public static Reward ToReward(SolvaneObjectResponse item) => new(item.ObjectCategory, item.ObjectId, item.Num);

    public static SolvaneObjectResponse ToRecord(Reward reward) =>
        new() { ObjectCategory = reward.Category, ObjectId = reward.Id, Num = reward.Count, Name = "", Description = "" };

    public static bool CanGive(ObjectCategory category) =>
        category is ObjectCategory.Jewel or ObjectCategory.Gil or ObjectCategory.CharacterGrowMaterial;

    public static void Give(Player player, Reward reward)
    {
        switch (reward.Category)
        {
            case ObjectCategory.Jewel:
                player.Jewels += reward.Count;
                break;
            case ObjectCategory.Gil:
                player.Gil += reward.Count;
                break;
            case ObjectCategory.CharacterGrowMaterial:
                player.GrowMaterials[reward.Id] = player.GrowMaterials.GetValueOrDefault(reward.Id) + reward.Count;
                break;
            default:
                throw new NotSupportedException($"Nobody can have {reward.Count} of {reward.Category} {reward.Id} yet.");
        }
    }

    /// <summary>Leaves something in the gift box.</summary>
    public void Send(Player player, string message, Reward reward) =>
        player.Gifts.Add(new() { Id = ++player.LastGiftId, Message = message, Reward = reward, Received = time.GetUtcNow() });

    /// <summary>What may have changed by a reward.</summary>
    public SolvaneUserDataResponse Of(Player player) =>
        new() { User = records.User(player), Jewels = PlayerRecords.Jewels(player), GrowMaterials = PlayerRecords.GrowMaterials(player) };
}
