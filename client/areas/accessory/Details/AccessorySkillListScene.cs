using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Data.Accessory;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

/// <param name="currentExtraSkillNumbersBySlot">Those that one accessory has turned out to have; its quality is the first tab.</param>
public sealed class AccessorySkillListSceneArgs(
    int accessoryId,
    Dictionary<AccessoryQuality, List<AccessorySupportSkill[]>> allExtraSkills,
    Dictionary<int, int[]>? currentExtraSkillNumbersBySlot = null,
    AccessoryQuality initialTab = AccessoryQuality.CQ) : PopupSceneArgsBase(SceneNames.AccessorySkillList)
{
    public int AccessoryId => accessoryId;

    public Dictionary<AccessoryQuality, List<AccessorySupportSkill[]>> AllExtraSkills => allExtraSkills;

    public Dictionary<int, int[]>? CurrentExtraSkillNumbersBySlot => currentExtraSkillNumbersBySlot;

    public AccessoryQuality InitialTab => initialTab;
}

/// <summary>The extra skills that each slot of an accessory may turn out to hold, for each quality.</summary>
public sealed class AccessorySkillListScene : ArgumentPopupSceneBase<AccessorySkillListSceneArgs>
{
    private static readonly AccessoryQuality[] qualities = [AccessoryQuality.CQ, AccessoryQuality.HQ, AccessoryQuality.SHQ];

    [Stored]
    public AccessoryThumbnailLightPresenter Picture { get; set; } = null!;

    [Stored]
    public new TextElement Name { get; set; } = null!;

    [Stored]
    public TabGroupPresenter TabGroupPresenter { get; set; } = null!;

    [Stored]
    public AccessorySkillPanel[] Slots { get; set; } = [];

    [Stored]
    public Button Close { get; set; } = null!;

    public static int GetTabIndex(AccessoryQuality quality) => Math.Max(Array.IndexOf(qualities, quality), 0);

    protected override void InitializeCore()
    {
        Array.ForEach(Slots, slot => slot.Initialize(Unit.Default, SceneShared));
        TabGroupPresenter.Initialize(0, SceneShared);
        TabGroupPresenter.SelectedTabIndex.Skip(1).Subscribe(tab => ShowQuality(qualities[tab])).AddTo(LifetimeDisposables);
        RegisterAsDefaultCancelButton(Close);
    }

    protected override void Fill(AccessorySkillListSceneArgs args)
    {
        var master = AccessoryMasterCache.ByAccessoryId[args.AccessoryId];
        Picture.ShowRecipe(master);
        Name.Text = master.Name;
        TabGroupPresenter.SetTabIndex(GetTabIndex(args.InitialTab), isForceNotify: true);
    }

    private void ShowQuality(AccessoryQuality quality)
    {
        foreach (var (index, slot) in Slots.Index())
        {
            var skills = Args.AllExtraSkills[quality][index];
            var held = quality == Args.InitialTab ? Args.CurrentExtraSkillNumbersBySlot?.GetValueOrDefault(index + 1) : null;
            slot.ShowSkills(skills, isPale: skill => Args.CurrentExtraSkillNumbersBySlot is not null && held?.Contains(((AccessorySupportSkill)skill).Number) != true);
        }
    }
}
