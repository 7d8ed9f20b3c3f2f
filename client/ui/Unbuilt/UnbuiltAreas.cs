namespace Solvane.Quorin.Areas.Shared.Scenes;

/// <summary>What players will find in the parts of the game that aren't there yet.</summary>
internal static class UnbuiltAreas
{
    private static readonly Dictionary<string, string> previews = new()
    {
        ["小鎮"] = "種菜、採集、做菜、打造，\n蓋一座自己的燈鎮。",
        ["公會"] = "加入公會，一起守燈、\n一起迎戰別的公會。",
        ["公會戰"] = "每晚開戰，\n和公會的夥伴並肩作戰。",
        ["每日任務"] = "每天的小任務，\n完成就有獎勵。",
        ["抽卡"] = "點起天燈，\n召喚新的夥伴。",
        ["多人任務"] = "開一個房間，\n找人一起出發。",
        ["個人資料"] = "你的旅程、你的稱號，\n你想給人看的樣子。",
        ["故事"] = "看過的故事，\n隨時再看一次。",
    };

    public static string Describe(string area) => previews.TryGetValue(area, out var preview)
        ? $"{preview}\n\n燈籠師傅正在趕工，請再等一下。"
        : $"「{area}」還在準備中，\n燈籠師傅正在趕工。";
}
