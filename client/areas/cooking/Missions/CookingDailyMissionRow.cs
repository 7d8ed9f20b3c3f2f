using Solvane.Share.Responses.Cooking;

namespace Solvane.Quorin.Areas.Cooking.Scripts;

/// <summary>A mission of the day and how far the player is.</summary>
public sealed class CookingDailyMissionRow(CookingDailyMissionResponse response)
{
    /// <summary>The value of its treasure.</summary>
    public int Rank { get; set; } = (int)response.Rank;

    public string Title { get; set; } = response.Title;

    public string Desc { get; set; } = response.Desc;

    public int CurrentGaugeValue { get; set; } = response.CurrentGaugeValue;

    public int MaxGaugeValue { get; set; } = response.MaxGaugeValue;

    public DateTime LimitDate { get; set; } = response.LimitDate;

    public bool IsClear => CurrentGaugeValue >= MaxGaugeValue;
}
