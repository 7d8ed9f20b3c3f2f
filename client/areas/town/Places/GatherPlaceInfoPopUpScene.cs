using Solvane.Quorin.Areas.Gather.Scripts;
using Solvane.Quorin.Areas.MyTown.Presenters;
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
    [Stored]
    private GatherExpGrownUpPresenter growth = null!;

    [Stored]
    private TextElement criticalStarNum = null!;

    [Stored]
    private TextElement spriInfo = null!;

    [Stored]
    private FindListPresenter itemListPresenter = null!;

    [Stored]
    private Button closeButton = null!;

    protected override void InitializeCore()
    {
        RegisterAsDefaultCancelButton(closeButton);
        growth.Initialize(Unit.Default, SceneShared);
        itemListPresenter.Initialize(Unit.Default, SceneShared);
    }

    protected override void Fill(GatherPlaceInfoPopUpSceneArgs args)
    {
        var (info, help) = (args.Info, args.Model.CharacterHelpStatus.Value);
        growth.ShowAtRest(info);
        criticalStarNum.Text = new string('★', info.CurrentCriticalStarNum).PadRight(info.MaxCriticalStarNum, '☆');
        itemListPresenter.ShowFinds(info.GatherbleItems);
        var end = help is { IsOpen: true } && help.GatherId == info.GatherId ? help.FinalizableTime : (DateTime?)null;
        spriInfo.Show(end is not null);
        if (end is { } time)
        {
            GatherModel.CountDownTo(time).Subscribe(left => spriInfo.Text = $"{Term.Gather.RemainHelpCharacterCaption.GetTerm()} {left}").AddTo(VisitDisposables);
        }
    }
}
