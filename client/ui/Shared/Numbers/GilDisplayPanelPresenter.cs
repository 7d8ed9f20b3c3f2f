/*
 * Shows the current user's Gil in a text element, read afresh by UpdateDisp, which runs on
 * Initialize. Nothing watches the value, so the old number stays until the next call.
 */
using Solvane.Quorin.Core;
using Solvane.Quorin.Core.Extensions;
using Solvane.Quorin.Core.Presenter;
using Solvane.Quorin.Core.Scene;
using Solvane.Quorin.Features.UI;
using Talmet.Quorin.Components.UI.Controls;

namespace Solvane.Quorin.Areas.Shared.Presenters;

using Solvane.Quorin.Features.Term;
using Term = Share.Enums.Term;

/// <summary>What the player has in coins. Screens that change it call <see cref="UpdateDisp"/>.</summary>
public class GilDisplayPanelPresenter : SolvanePresenterBase<Unit>
{
    [Stored]
    public TextElement Gil { get; set; } = null!;

    public override void Initialize(Unit presenterArgument, SceneSharedParameters sceneSharedParamter) => UpdateDisp();

    public void UpdateDisp()
    {
        var unit = Term.Shared.AbbrNameMoney.GetTerm().ToEnclosedInColorTag(SolvaneColor.UIFontColor.Desable);
        // The format groups digits and still prints a zero: 1234567 becomes 1,234,567 where commas
        // group, and 0 stays 0.
        Gil.Text = $"{ApplicationContext.Current.User.UserStatusInfo.Gil.Value:#,0}{unit}";
    }
}
