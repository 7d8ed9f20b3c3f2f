/*
 * Lists the possible extra skills by quality tab and slot. Fill shows the accessory and selects
 * the first tab; from then on each tab change calls ShowQuality, which refills the slots. If the
 * arguments tell which skills one accessory has, the others are greyed out, so the same list
 * serves both recipes and finished accessories.
 */
using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Data.Accessory;
using Solvane.Quorin.Features.UI.Animations;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

public sealed class AccessorySkillListSceneArgs : PopupSceneArgsBase
{
    /// <param name="currentExtraSkillNumbersBySlot">Those that one accessory has turned out to have; its quality is the first tab.</param>
    public AccessorySkillListSceneArgs(
        int accessoryId,
        Dictionary<AccessoryQuality, List<AccessorySupportSkill[]>> allExtraSkills,
        Dictionary<int, int[]>? currentExtraSkillNumbersBySlot = null,
        AccessoryQuality initialTab = AccessoryQuality.CQ)
        : base(SceneNames.AccessorySkillList)
    {
        (AccessoryId, AllExtraSkills, CurrentExtraSkillNumbersBySlot, InitialTab) = (accessoryId, allExtraSkills, currentExtraSkillNumbersBySlot, initialTab);
        (EnterAnimations, LeaveAnimations) = (CampAnimationHelper.GetAnimations("CampContentPartFadeIn"), CampAnimationHelper.GetAnimations("CampContentPartFadeOut"));
    }

    public int AccessoryId { get; }

    /// <summary>
    /// For each quality, one array of skills per slot, with the first slot at index 0.
    /// </summary>
    public Dictionary<AccessoryQuality, List<AccessorySupportSkill[]>> AllExtraSkills { get; }

    /// <summary>
    /// Keyed by slot number from 1, unlike the lists above. Null if no particular accessory is
    /// meant.
    /// </summary>
    public Dictionary<int, int[]>? CurrentExtraSkillNumbersBySlot { get; }

    public AccessoryQuality InitialTab { get; }
}

/// <summary>The extra skills that each slot of an accessory may turn out to hold, for each quality.</summary>
public sealed class AccessorySkillListScene : ArgumentPopupSceneBase<AccessorySkillListSceneArgs>
{
    /// <summary>
    /// The order is that of the tabs, since a tab's index is used to look up its quality here.
    /// </summary>
    private static readonly AccessoryQuality[] qualities = [AccessoryQuality.CQ, AccessoryQuality.HQ, AccessoryQuality.SHQ];

    [Stored]
    public AccessoryThumbnailLightPresenter Picture { get; set; } = null!;

    [Stored]
    public new TextElement Name { get; set; } = null!;

    [Stored]
    public TabGroupPresenter TabGroupPresenter { get; set; } = null!;

    [Stored]
    public PanelBase[] Slots { get; set; } = [];

    [Stored]
    public SupportSkillIconPresenter SkillPrefab { get; set; } = null!;

    [Stored]
    public Button Close { get; set; } = null!;

    /// <summary>
    /// HQ gives 1. A quality without a tab gives -1 from IndexOf, which is raised to 0, the CQ tab.
    /// </summary>
    public static int GetTabIndex(AccessoryQuality quality) => Math.Max(Array.IndexOf(qualities, quality), 0);

    protected override void InitializeCore()
    {
        TabGroupPresenter.Initialize(0, SceneShared);
        // Skips the value that arrives on subscribing, as the arguments needed to draw a tab are
        // used from Fill on.
        TabGroupPresenter.SelectedTabIndex.Skip(1).Subscribe(tab => ShowQuality(qualities[tab])).AddTo(LifetimeDisposables);
        RegisterAsDefaultCancelButton(Close);
    }

    protected override void Fill(AccessorySkillListSceneArgs args)
    {
        var master = AccessoryMasterCache.ByAccessoryId[args.AccessoryId];
        Picture.ShowRecipe(master);
        Name.Text = master.Name;
        // The forced notice matters for CQ: tab 0 is already selected from Initialize, and without
        // it the slots would stay empty.
        TabGroupPresenter.SetTabIndex(GetTabIndex(args.InitialTab), isForceNotify: true);
    }

    private void ShowQuality(AccessoryQuality quality)
    {
        // Each quality needs at least as many skill arrays as there are slots here, or the lookup
        // by index fails.
        foreach (var (index, slot) in Slots.Index())
        {
            // The panel at index 0 reads slot number 1. On tabs of another quality the accessory
            // has none of the skills, so nothing is looked up.
            var held = quality == Args.InitialTab ? Args.CurrentExtraSkillNumbersBySlot?.GetValueOrDefault(index + 1) : null;
            slot.Refill(SkillPrefab, Args.AllExtraSkills[quality][index], (icon, skill) =>
            {
                icon.Initialize(skill, SceneShared);
                // If the slot holds numbers 2 and 5, skill 3 is greyed and skill 5 isn't. A null
                // here compares as not true, so on the other tabs all are greyed; without an
                // accessory none is.
                icon.IsGrayShadow.Value = Args.CurrentExtraSkillNumbersBySlot is not null && held?.Contains(skill.Number) != true;
            });
        }
    }
}
