/*
 * Shows an accessory's luck bonuses twice: summed up for a given luck, and as one row for each
 * step. The luck is optional and steers the whole popup: without it all steps count as reached,
 * the title speaks of the maximum and the luck panel is hidden. Sums and rows both rest on
 * IsReachedBy, so they agree on which steps count.
 */
using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Skill.Scripts;
using Solvane.Quorin.Data.Accessory;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Logics.Skill;
using Solvane.Share.Responses.Accessory;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

/// <param name="currentLuck">None for the accessory in general.</param>
public sealed class AccessoryDetailLuckBonusSceneArgs(int accessoryId, AccessoryLuckBonusResponse[]? luckBonusResponses, int? currentLuck)
    : PopupSceneArgsBase(SceneNames.AccessoryDetailLuckBonus)
{
    public int AccessoryId => accessoryId;

    /// <summary>
    /// Null becomes an empty array, so Fill can count and go through the steps without a check.
    /// </summary>
    public AccessoryLuckBonusResponse[] LuckBonusResponses => luckBonusResponses ?? [];

    public int? CurrentLuck => currentLuck;
}

/// <summary>What an accessory gains as its luck rises, step by step and all together.</summary>
public sealed class AccessoryDetailLuckBonusScene : ArgumentPopupSceneBase<AccessoryDetailLuckBonusSceneArgs>
{
    [Stored]
    public AccessoryThumbnailLightPresenter Picture { get; set; } = null!;

    [Stored]
    public new TextElement Name { get; set; } = null!;

    [Stored]
    public UIElement LuckPanel { get; set; } = null!;

    [Stored]
    public TextElement CurrentLuck { get; set; } = null!;

    [Stored]
    public TextElement LuckBonusParamTitle { get; set; } = null!;

    [Stored]
    public TextElement LuckBonusName { get; set; } = null!;

    [Stored]
    public TextElement LuckBonusParam { get; set; } = null!;

    [Stored]
    public PanelBase Root { get; set; } = null!;

    [Stored]
    public AccessoryLuckBonusElementPresenter AccessoryLuckBonusElementPresenterTemplate { get; set; } = null!;

    [Stored]
    public Button Close { get; set; } = null!;

    protected override void InitializeCore() => RegisterAsDefaultCancelButton(Close);

    protected override void Fill(AccessoryDetailLuckBonusSceneArgs args)
    {
        var (master, luck) = (AccessoryMasterCache.ByAccessoryId[args.AccessoryId], args.CurrentLuck);
        Picture.ShowRecipe(master);
        (Name.Text, CurrentLuck.Text) = (master.Name, Stress($"{luck}"));
        LuckPanel.Show(luck is not null);

        var sums = args.LuckBonusResponses.SumAt(luck);
        LuckBonusParamTitle.Text = (luck is null ? Term.Accessory.MaxLuckBonus : Term.Accessory.CurrentLuckBonus).GetTerm();
        LuckBonusName.Text = string.Join('\n', sums.Select(static skill => skill.Name));
        // SumAt gives a skill for each type even if none of its steps is reached. With a luck of 5
        // and a single step from 10, there is one skill with a rate of 0, and this text stays
        // away; it appears only when there are no steps at all.
        LuckBonusParam.Text = sums.Length == 0
            ? Term.Accessory.NothingLuckBonus.GetTerm().ToEnclosedInColorTag(SolvaneColor.UIFontColor.Gray)
            : Stress(string.Join('\n', sums.Select(static skill => skill.FormatRate())));
        // Limit break steps lie above the normal maximum, up to and including the limit break
        // maximum. With maxima of 10 and 15, steps from 11 to 15 are marked, while 10 and 16 are
        // not.
        Root.Refill(AccessoryLuckBonusElementPresenterTemplate, args.LuckBonusResponses, (row, step) => row.Initialize(
            step.LuckFrom,
            new SupportSkill(step.SupportSkillTypeId, step.Rate).NameAndRate().Replace('\n', ' '),
            step.IsReachedBy(luck),
            isLimitBreak: master.MaxNormalMixLuck < step.LuckFrom && step.LuckFrom <= master.MaxLimitBreakMixLuck));

        // Colours the text once the luck has reached the limit break maximum. A comparison with
        // null is false, so without a luck the sums are coloured too.
        string Stress(string text) => luck < master.MaxLimitBreakMixLuck ? text : text.ToEnclosedInColorTag(SolvaneColor.UIFontColor.WarningForLight);
    }
}
