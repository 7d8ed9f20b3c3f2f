using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Gather.Scripts;
using Solvane.Quorin.Areas.MyTown.Presenters;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Responses.Gather;

namespace Solvane.Quorin.Areas.MyTown.Scenes;

public sealed class GatherPlaceInfoPopUpSceneArgs(GatherPlaceResponse info, GatherModel model) : PopupSceneArgsBase(SceneNames.GatherPlaceInfoPopUp)
{
    public GatherPlaceResponse Info => info;

    public GatherModel Model => model;
}

/// <summary>How far a place has grown, and what can be found there.</summary>
public sealed class GatherPlaceInfoPopUpScene : ArgumentPopupSceneBase<GatherPlaceInfoPopUpSceneArgs>
{
    private readonly ReactiveCollection<ISolvaneObject> items = [];

    [Stored]
    private GatherExpGrownUpPresenter growth = null!;

    [Stored]
    private TextElement criticalStarNum = null!;

    [Stored]
    private TextElement spriInfo = null!;

    [Stored]
    private GatherPlaceItemListPresenter itemListPresenter = null!;

    [Stored]
    private Button closeButton = null!;

    protected override void InitializeCore()
    {
        RegisterAsDefaultCancelButton(closeButton);
        growth.Initialize(Unit.Default, SceneShared);
        itemListPresenter.Initialize(items, SceneShared);
    }

    protected override void Fill(GatherPlaceInfoPopUpSceneArgs args)
    {
        var (info, help) = (args.Info, args.Model.CharacterHelpStatus.Value);
        growth.ShowAtRest(info);
        if (info is { RequireExp: 0, RemainExpForNextLevel: 0 })
        {
            growth.Exp.Text = Term.Gather.LevelMax.GetTerm();
        }

        criticalStarNum.Text = new string('★', info.CurrentCriticalStarNum).PadRight(info.MaxCriticalStarNum, '☆');
        items.ReplaceAll([.. info.GatherbleItems.Select(SolvaneObjectBase.Create)]);
        var end = help is { IsOpen: true } && help.GatherId == info.GatherId ? help.FinalizableTime : (DateTime?)null;
        spriInfo.Show(end is not null);
        if (end is { } time)
        {
            GatherModel.CountDownTo(time).Subscribe(left => spriInfo.Text = $"{Term.Gather.RemainHelpCharacterCaption.GetTerm()} {left}").AddTo(VisitDisposables);
        }
    }
}

public sealed class GatherPlaceItemListPresenter : RowListPresenter<ISolvaneObject, GatherPlaceItemPresenter>;

/// <summary>The name of something that can be found, in the colour of its rank.</summary>
public sealed class GatherPlaceItemPresenter : SolvanePresenterBase<ISolvaneObject>
{
    [Stored]
    private TextElement itemName = null!;

    public override void Initialize(ISolvaneObject item, SceneSharedParameters sceneShared) =>
        (itemName.Text, itemName.Source!.Color) = ($"・{item.Name}", ((item as AccessoryMaterialObject)?.Rank ?? AccessoryRank.N).RankColor());
}
