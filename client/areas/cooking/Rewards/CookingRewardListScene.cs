using Solvane.Quorin.Areas.Cooking.Presenters;
using Solvane.Quorin.Areas.Cooking.Scripts;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Responses.Cooking;

namespace Solvane.Quorin.Areas.Cooking.Scenes;

public sealed class CookingRewardListSceneArgs(CookingModel model) : CookingTabsSceneArgs(SceneNames.CookingRewardList, model);

/// <summary>Every reward of the event: the player's own, the guild's and the union's.</summary>
public sealed class CookingRewardListScene : CookingTabsSceneBase<CookingRewardListSceneArgs>
{
    private readonly ReactiveCollection<CookingRewardItem> rewardList = [];

    [Stored]
    public CookingGuildNextRewardInfoPresenter GuildInfo { get; set; } = null!;

    [Stored]
    public CookingRewardListPresenter ListPresenter { get; set; } = null!;

    [Stored]
    public TextElement NotesText { get; set; } = null!;

    /// <summary>Steps that come again stand at the end.</summary>
    public static CookingRewardItem[] GetItemList(CookingRewardMasterResponse[] masters, int currentPoint, string pointName, bool useClearIcon) =>
        [.. masters.Select(master => new CookingRewardItem(master, currentPoint, pointName, useClearIcon)).OrderBy(static item => item.IsLoop).ThenBy(static item => item.NeedPoint)];

    protected override void InitializeCore()
    {
        GuildInfo.Initialize(Unit.Default, SceneShared);
        ListPresenter.Initialize(rewardList, SceneShared);
        base.InitializeCore();
        Tabs.SelectedTabIndex.Skip(1).Subscribe(_ => ListPresenter.ScrollViewer.ResetScrollPosition(forceUpdate: true)).AddTo(LifetimeDisposables);
    }

    protected override void SelectTab(int index)
    {
        var model = Args.Model;
        PlayerInfo.Show(index == 0);
        GuildInfo.Show(index != 0);
        if (index == 0)
        {
            NotesText.Text = "※報酬會在達成時送至禮物箱";
            rewardList.ReplaceAll(GetItemList(model.UserRewardMasters, model.UserPoint.Value, "食材使用數", useClearIcon: false));
            return;
        }

        GuildInfo.SetInfo(model, isUnion: index == 2);
        NotesText.Text = $"※報酬會在<color={SolvaneColor.UIFontColor.Warning.ConvertColorCode()}>期間結束後</color>全數送至禮物箱";
        rewardList.ReplaceAll(index == 1
            ? GetItemList(model.GuildRewardMasters, model.GuildPoint.Value, "公會合計得分", useClearIcon: true)
            : GetItemList(model.UnionRewardMasters, model.UnionPoint.Value, "聯盟合計得分", useClearIcon: true));
    }
}

/// <summary>A step of a ladder.</summary>
public sealed class CookingRewardItem(CookingRewardMasterResponse master, int currentPoint, string pointName, bool useClearIcon)
{
    public ISolvaneObject Item { get; } = SolvaneObjectBase.Create(master.Reward);

    public int NeedPoint => master.Point;

    /// <summary>One that comes again is never done.</summary>
    public bool IsGotten => !master.IsLoop && currentPoint >= master.Point;

    public string PointName => pointName;

    public bool IsLoop => master.IsLoop;

    /// <summary>It was reached, but is paid only at the end.</summary>
    public bool UseClearIcon => useClearIcon;
}

public sealed class CookingRewardListPresenter : RecycledRowListPresenter<CookingRewardItem, CookingRewardItemPresenter>;

public sealed class CookingRewardItemPresenter : RecycledRowPresenter<CookingRewardItem>
{
    [Stored]
    public ImageElement IconImage { get; set; } = null!;

    [Stored]
    public TextElement NeedPointText { get; set; } = null!;

    [Stored]
    public TextElement NameText { get; set; } = null!;

    [Stored]
    public UIElement GetImage { get; set; } = null!;

    [Stored]
    public UIElement ClearImage { get; set; } = null!;

    public override void ReplaceModel(CookingRewardItem model)
    {
        base.ReplaceModel(model);
        IconImage.ShowWhenLoaded(model.Item.Icon).AddTo(ModelDependentDisposables);
        NeedPointText.Text = model.IsLoop ? $"以後{model.PointName}每增加 {model.NeedPoint:#,0}" : $"{model.PointName} {model.NeedPoint:#,0}";
        NameText.Text = $"{model.Item.Name} × {model.Item.Num}";
        GetImage.ShowInPlace(model is { UseClearIcon: false, IsGotten: true });
        ClearImage.ShowInPlace(model is { UseClearIcon: true, IsGotten: true });
    }
}
