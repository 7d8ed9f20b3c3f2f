/*
 * Fills one cell in the strip of friendship rewards: the item's icon, greyed and marked if it has
 * been won, and a tag if it comes next.
 */
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.Battle.Presenters.QuestResult;

/// <summary>
/// The popup counts the reward just won as gotten too, and sets IsNext for the one right after it.
/// </summary>
public sealed record BattleResultFriendMeterRewardItemThumbnail(ISolvaneObject Item, bool IsGotten, bool IsNext);

public sealed class ButtleResultFriendMeterRewardItemThumbnailPresenter : SolvanePresenterBase<BattleResultFriendMeterRewardItemThumbnail>
{
    private static readonly Color earned = new(0.5f, 0.5f, 0.5f);

    [Stored]
    public SolvaneObjectIconPresenter ItemIcon { get; set; } = null!;

    [Stored]
    public UIElement NextTag { get; set; } = null!;

    [Stored]
    public UIElement GetImage { get; set; } = null!;

    public override void Initialize(BattleResultFriendMeterRewardItemThumbnail cell, SceneSharedParameters sceneShared)
    {
        ItemIcon.Initialize(new ReactiveProperty<ISolvaneObject?>(cell.Item), sceneShared);
        // Runs after the icon is initialized. Inactive parts are coloured as well, so that they
        // match if they are shown later.
        foreach (var part in cell.IsGotten ? ItemIcon.GetComponentsInChildren<Graphic>(includeInactive: true) : [])
        {
            part.Color = earned;
        }

        NextTag.Show(cell.IsNext);
        GetImage.Show(cell.IsGotten);
    }
}
