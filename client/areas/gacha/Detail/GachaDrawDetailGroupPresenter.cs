using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.Gacha.Presenters;

/// <summary>The prizes of one rank.</summary>
public sealed class GachaDrawDetailGroupPresenter : ScriptComponent
{
    [Stored]
    public TextElement GroupName { get; set; } = null!;

    [Stored]
    public PanelBase ListPanel { get; set; } = null!;

    [Stored]
    public TextElement RowPrefab { get; set; } = null!;

    public static string GetSolvaneObjectDetailText(ISolvaneObject prize) => prize switch
    {
        { ObjectCategory: ObjectCategory.Character or ObjectCategory.Voice } or { ObjectCategory: not ObjectCategory.Gil, Num: 1 } => prize.Name,
        { ObjectCategory: ObjectCategory.Gil } => $"{prize.Num}{prize.Unit}",
        _ => $"{prize.Name} {prize.Num}{prize.Unit}",
    };

    public void ShowGroup(string name, ISolvaneObject[] prizes)
    {
        GroupName.Text = $"{name}({prizes.Length}種)";
        ListPanel.Refill(RowPrefab, prizes, static (row, prize) => row.Text = "・" + GetSolvaneObjectDetailText(prize));
    }
}
