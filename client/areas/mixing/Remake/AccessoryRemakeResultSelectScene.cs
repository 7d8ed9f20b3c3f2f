using Solvane.Quorin.Areas.Accessory.Presenters;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

using Solvane.Quorin.Areas.Accessory.Scripts;

public sealed class AccessoryRemakeResultSelectSceneArgs(AccessoryRemake model) : PopupSceneArgsBase(SceneNames.AccessoryRemakeResultSelect)
{
    public AccessoryRemake Model => model;
}

/// <summary>Sets the accessory as it was beside what it has become, for the player to keep one or the other.</summary>
public sealed class AccessoryRemakeResultSelectScene : ArgumentPopupSceneBase<AccessoryRemakeResultSelectSceneArgs>
{
    [Stored]
    public AccessoryRemakeResultSelectPresenter NewResultSelectPresenter { get; set; } = null!;

    [Stored]
    public AccessoryRemakeResultSelectPresenter OldResultSelectPresenter { get; set; } = null!;

    [Stored]
    public Button Submit { get; set; } = null!;

    protected override void InitializeCore()
    {
        foreach (var side in new[] { NewResultSelectPresenter, OldResultSelectPresenter })
        {
            side.BaseSkills.Initialize(Unit.Default, SceneShared);
            side.ExtraSkills.Initialize(Unit.Default, SceneShared);
            BindClick(side.Button, () => Observable.ReturnUnit().Do(_ => Select(side)));
        }

        BindClick(Submit, () => Args.Model.RemakeFinish(NewResultSelectPresenter.IsSelected)
            .SelectMany(static reply => NavigationService.Current.NavigateAsync(new AccessoryRemakeFinishedSceneArgs(reply), SceneStackOperation.Clear)));
    }

    protected override void Fill(AccessoryRemakeResultSelectSceneArgs args)
    {
        var remade = new Accessory(args.Model.Result!.RemadeAccessory);
        NewResultSelectPresenter.ShowAccessory(remade);
        OldResultSelectPresenter.ShowAccessory(ApplicationContext.Current.User.AccessoryList.ByKey[remade.Key]);
        Select(null);
    }

    private void Select(AccessoryRemakeResultSelectPresenter? side)
    {
        (NewResultSelectPresenter.IsSelected, OldResultSelectPresenter.IsSelected) = (side == NewResultSelectPresenter, side == OldResultSelectPresenter);
        Submit.Interactable = side is not null;
    }
}
