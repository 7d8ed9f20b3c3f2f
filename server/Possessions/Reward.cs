using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Server;

/// <summary>So many of a thing, which players get or pay. Currencies have the id 0.</summary>
public readonly record struct Reward(ObjectCategory Category, int Id, int Count)
{
    public static implicit operator Reward(SolvaneObjectResponse item) => Of(item);

    public static Reward operator *(Reward reward, int times) => reward with { Count = checked(reward.Count * times) };

    public static Reward Of(SolvaneObjectResponse item) => new(item.ObjectCategory, item.ObjectId, item.Num);

    public static Reward Gil(int count) => new(ObjectCategory.Gil, 0, count);

    /// <summary>Given, they are free ones. Taken, the free ones go first and then the paid ones.</summary>
    public static Reward Jewels(int count) => new(ObjectCategory.Jewel, 0, count);

    public static Reward Item(int id, int count = 1) => new(ObjectCategory.ConsumableItem, id, count);

    public SolvaneObjectResponse ToRecord() => new() { ObjectCategory = Category, ObjectId = Id, Num = Count, Name = "", Description = "" };
}
