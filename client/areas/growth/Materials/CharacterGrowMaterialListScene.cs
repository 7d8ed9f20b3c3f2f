using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Character.Presenters.Grow;
using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Character.Scenes;

public sealed class CharacterGrowMaterialListSceneArgs() : SceneArgsBase(SceneNames.CharacterGrowMaterialList);

/// <summary>The player's materials for raising characters, the best first.</summary>
public sealed class CharacterGrowMaterialListScene : CampSceneBase
{
    private readonly ReactiveCollection<GrowMaterial> listModel = [];

    [Stored]
    public GrowMaterialListPresenter ListPresenter { get; set; } = null!;

    [Stored]
    public GrowMaterialSortButton SortButton { get; set; } = null!;

    [Stored]
    public ListEmptyPanelPresenter ListEmptyPanelPresenter { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    protected override string GetSceneTitleCore() => Term.SceneTitle.CharacterGrowMaterialList.GetTerm();

    protected override void InitializeCore()
    {
        ListPresenter.Initialize(listModel, SceneShared);
        SortButton.Initialize(GrowMaterialSortType.All, SceneShared);
        SortButton.SortType.Skip(1).Subscribe(UpdateList).AddTo(LifetimeDisposables);
        ListEmptyPanelPresenter.SetDescription(Term.Shared.EmptyCategory.GetTermFormat(Term.Shared.CategoryCharacterGrowMaterial.GetTerm()));
    }

    protected override IObservable<Unit> RenewAsync() => ComeBackAsync();

    protected override void Fill(Arrival arrival) => UpdateList(SortButton.SortType.Value);

    private void UpdateList(GrowMaterialSortType sortType)
    {
        listModel.ReplaceAll(
        [
            .. from material in ApplicationContext.Current.User.GrowMaterialList.All
               where sortType switch
               {
                   GrowMaterialSortType.CharacterGrow => material.Type == CharacterGrowMaterialType.ExperienceMaterial,
                   GrowMaterialSortType.SkillGrow => material.Type == CharacterGrowMaterialType.SkillLevelMaterial,
                   _ => true,
               }
               orderby material.Type, material.Rank descending, material.Master.Points.Sum(static row => row.Point) descending
               select material,
        ]);
        ListEmptyPanelPresenter.Show(listModel.Count == 0);
    }
}
