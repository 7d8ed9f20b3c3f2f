using Solvane.Quorin.Areas.Gacha.Presenters;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Quorin.Areas.Gacha.Scenes;

public sealed class GachaDrawDetailListSceneArgs(SolvaneObjectResponse[] drawDetails) : PopupSceneArgsBase(SceneNames.GachaDrawDetailList)
{
    public SolvaneObjectResponse[] DrawDetails => drawDetails;

    public string Title => (drawDetails.All(static prize => prize.ObjectCategory == ObjectCategory.Character)
        ? Term.SceneTitle.GachaDrawDetailList
        : Term.SceneTitle.GachaDrawDetailItemList).GetTerm();
}

/// <summary>Lists all that a selection can give: characters by rank, then things.</summary>
public sealed class GachaDrawDetailListScene : ShowingPopupSceneBase<GachaDrawDetailListSceneArgs>
{
    [Stored]
    public TextElement Title { get; set; } = null!;

    [Stored]
    public PanelBase ListPanel { get; set; } = null!;

    [Stored]
    public GachaDrawDetailGroupPresenter GroupPrefab { get; set; } = null!;

    [Stored]
    public ScrollViewer ScrollViewer { get; set; } = null!;

    protected override void Fill(GachaDrawDetailListSceneArgs args)
    {
        var groups = args.DrawDetails.Select(SolvaneObjectBase.Create).GroupBy(static prize => (prize as CharacterObject)?.Rank).OrderByDescending(static group => group.Key);
        Title.Text = args.Title;
        ListPanel.Refill(GroupPrefab, groups, (view, group) => view.ShowGroup(group.Key?.ToRankGroupName() ?? Term.Gacha.ItemName.GetTerm(), [.. group]));
        ScrollViewer.ResetScrollPosition();
    }
}
