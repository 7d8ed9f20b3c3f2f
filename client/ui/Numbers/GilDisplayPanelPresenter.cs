using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Shared.Presenters;

/// <summary>What the player has in coins. Screens that change it call <see cref="UpdateDisp"/>.</summary>
public class GilDisplayPanelPresenter : SolvanePresenterBase<Unit>
{
    [Stored]
    public TextElement Gil { get; set; } = null!;

    public override void Initialize(Unit presenterArgument, SceneSharedParameters sceneShared) => UpdateDisp();

    public void UpdateDisp() => Gil.Text =
        $"{ApplicationContext.Current.User.UserStatusInfo.Gil.Value:#,0}{Term.Shared.AbbrNameMoney.GetTerm().ToEnclosedInColorTag(SolvaneColor.UIFontColor.Desable)}";
}
