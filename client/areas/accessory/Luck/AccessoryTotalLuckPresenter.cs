/*
 * Shows luck figures of the current user: one presenter the player's total, the other what a
 * single accessory asks for. Both read the total when UpdateDisp runs and don't follow later
 * changes, so it has to be called again once the luck may have changed.
 */
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Accessory.Presenters;

using Solvane.Quorin.Areas.Accessory.Scripts;

/// <summary>The player's total luck, with the way to what explains it.</summary>
public sealed class AccessoryTotalLuckPresenter : SolvanePresenterBase<Unit>
{
    [Stored]
    public TextElement UserNameText { get; set; } = null!;

    [Stored]
    public TextElement TotalLuckText { get; set; } = null!;

    [Stored]
    public Button HelpButton { get; set; } = null!;

    public override void Initialize(Unit presenterArgument, SceneSharedParameters sceneShared)
    {
        // The texts are filled here already, so this presenter is readable without a further call.
        UpdateDisp();
        HelpButton.SubscribeClick(sceneShared.CanUserInput, static () => Accessory.NavigateTotalLuckHelp(isWaitResult: false)).AddTo(LifetimeDisposables);
    }

    public void UpdateDisp()
    {
        var user = ApplicationContext.Current.User;
        (UserNameText.Text, TotalLuckText.Text) = ($"{user.UserInfo.Name.Value.ToPlainText()}的\n總幸運值", $"{user.AccessoryList.CurrentTotalLuck}");
    }
}

/// <summary>The total luck that an accessory needs, if it needs any; in red while the player has less.</summary>
public sealed class AccessoryRequireTotalLuckPresenter : SolvanePresenterBase<Unit>
{
    [Stored]
    public UIElement TotalLuckPanel { get; set; } = null!;

    [Stored]
    public TextElement TotalLuckText { get; set; } = null!;

    /// <summary>
    /// Only wires the click; the panel and its text wait for UpdateDisp.
    /// </summary>
    public override void Initialize(Unit presenterArgument, SceneSharedParameters sceneShared) => SceneObject.GetOrAddComponent<ObservableLongPointerDownTrigger>()
        .SubscribeClick(sceneShared.CanUserInput, static () => Accessory.NavigateTotalLuckHelp(isWaitResult: true)).AddTo(LifetimeDisposables);

    public void UpdateDisp(AccessoryMaster? master)
    {
        // No master counts as a need of 0, which hides the panel just like an accessory that asks
        // for nothing.
        var needed = master?.RequireTotalLuck ?? 0;
        TotalLuckPanel.Show(needed > 0);
        // Only a real shortage takes the warning colour: for a need of 100, a total of 99 does and
        // a total of 100 doesn't.
        TotalLuckText.Text = $"{needed}".ToEnclosedInColorTag(
            ApplicationContext.Current.User.AccessoryList.CurrentTotalLuck < needed ? SolvaneColor.UIFontColor.Warning : SolvaneColor.UIFontColor.Normal);
    }
}
