using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Share.Logics;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

public sealed class CrafterDetailSceneArgs() : SolvaneSceneArgsBase(SceneNames.CrafterDetail);

/// <summary>The player's crafter: his level, and what he has learnt and will learn.</summary>
public sealed class CrafterDetailScene : CrafterSceneBase
{
    private CrafterDetail model = null!;

    [Stored]
    public TextElement Title { get; set; } = null!;

    [Stored]
    public CrafterHouse House { get; set; } = null!;

    [Stored]
    public ImageElement Figure { get; set; } = null!;

    [Stored]
    public TextElement NextExp { get; set; } = null!;

    [Stored]
    public Gauge ExpGauge { get; set; } = null!;

    [Stored]
    public PanelBase Skills { get; set; } = null!;

    [Stored]
    public CrafterSkillPresenter CrafterSkillPrefab { get; set; } = null!;

    [Stored]
    public UIElement Empty { get; set; } = null!;

    [Stored]
    public Button ChangeCrafter { get; set; } = null!;

    [Stored]
    public Button AccessoryList { get; set; } = null!;

    [Stored]
    public Button AccessoryMaterialList { get; set; } = null!;

    public override bool HasHeader => true;

    public override bool UseDefaultTransitionAnimation => true;

    protected override SceneArgsBase WayOut => new CrafterTopSceneArgs();

    /// <summary>On the way back from the lists he is as he was.</summary>
    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => arrival == Arrival.Anew ? CrafterDetail.CreateAsync().Do(detail => model = detail).ToUnit() : base.ArriveAsync(arrival);

    protected override void InitializeCore()
    {
        BindClick(AccessoryList, static () => NavigationService.Current.NavigateAsync(new AccessoryListSceneArgs()));
        BindClick(AccessoryMaterialList, static () => NavigationService.Current.NavigateAsync(new AccessoryMaterialListSceneArgs()));
        BindClick(ChangeCrafter, static () => NavigationService.Current.NavigateAsync(new CrafterChangeSelectSceneArgs()));
    }

    protected override void Fill(Arrival arrival)
    {
        var rest = model.CrafterMaxGaugeExp - model.CrafterCurrentGaugeExp;
        Title.Text = Term.Accessory.CrafterCurrentHeader.GetTermFormat(model.Name);
        House.ShowCrafter(model.CraftCategory, model.CrafterLevel);
        Figure.Sprite = House.CraftWorkShopSpriteSelector.GetCrafterSprite(model.CraftCategory);
        NextExp.Text = rest <= 0 ? Term.Accessory.CrafterNextExpMax.GetTerm() : Term.Accessory.CrafterDetailNextExp.GetTermFormat($"{rest}");
        ExpGauge.Value.Value = rest <= 0 ? 1 : (float)model.CrafterCurrentGaugeExp / model.CrafterMaxGaugeExp;
        ChangeCrafter.ShowInPlace(model.CraftCategory != CraftCategory.Initial || model.CrafterLevel >= GameRules.LevelToLeaveBeginner);
        Skills.Refill(CrafterSkillPrefab, model.CrafterSkills, (row, skill) => row.Initialize(skill, SceneShared));
        Empty.Show(model.CrafterSkills.Length == 0);
    }
}
