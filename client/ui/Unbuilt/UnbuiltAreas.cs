namespace Solvane.Quorin.Areas.Shared.Scenes;

/// <summary>What players will find in the parts of the game that aren't there yet.</summary>
internal static class UnbuiltAreas
{
    private static readonly Dictionary<string, string> previews = new()
    {
        ["公會戰"] = "每晚開戰，\n和公會的夥伴並肩作戰。",
    };

    public static string Describe(string area) => previews.TryGetValue(area, out var preview)
        ? $"{preview}\n\n燈籠師傅正在趕工，請再等一下。"
        : $"「{area}」還在準備中，\n燈籠師傅正在趕工。";
}
