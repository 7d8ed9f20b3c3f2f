using System.Text.Json;

namespace Solvane.Share.Logics.Shop;

/// <summary>What the store that takes no money hands out for a purchase.</summary>
public sealed record StandInReceipt(string OrderId, string ProductId, string DeveloperPayload)
{
    /// <summary>Stands where a real store would sign.</summary>
    public const string Signature = "no-money-was-taken";

    /// <summary>None for a text that is no such receipt.</summary>
    public static StandInReceipt? Read(string? json)
    {
        try
        {
            return JsonSerializer.Deserialize<StandInReceipt>(json ?? "null", JsonSerializerOptions.Web);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    public string ToJson() => JsonSerializer.Serialize(this, JsonSerializerOptions.Web);
}
