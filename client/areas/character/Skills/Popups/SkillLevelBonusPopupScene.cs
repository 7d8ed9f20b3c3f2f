/*
 * Fills a popup with the level bonuses of one command skill, or of what a job's board adds to it.
 * InitializeViews ties the row list to a collection, and Fill then picks the bonuses from the
 * master table, writes the summary and swaps the rows. Both the summary and the rows ask
 * IsReached, which reads the current level from Args. A skill without a current level counts as
 * fully grown, so everything is summed up as the bonus at the highest level.
 */
using Solvane.Quorin.Areas.Character.Presenters;
using Solvane.Quorin.Data.Book;
using Solvane.Quorin.Data.Character;
using Solvane.Share.Responses.Character;

namespace Solvane.Quorin.Areas.Character.Scenes;

/// <summary>What a command skill gains level by level, and what that comes to so far.</summary>
public sealed class SkillLevelBonusPopupScene : ShowingPopupSceneBase<SkillLevelBonusPopupSceneArgs>
{
    private readonly ReactiveCollection<SkillLevelBonus> rows = [];

    [Stored]
    public TextElement SkillName { get; set; } = null!;

    [Stored]
    public UIElement LevelPanel { get; set; } = null!;

    [Stored]
    public TextElement CurrentLevelText { get; set; } = null!;

    [Stored]
    public TextElement BonusParamTitle { get; set; } = null!;

    [Stored]
    public TextElement BonusName { get; set; } = null!;

    [Stored]
    public TextElement BonusParam { get; set; } = null!;

    [Stored]
    public SkillLevelBonusListPresenter Root { get; set; } = null!;

    protected override void InitializeViews() => Root.Initialize(rows, SceneShared);

    protected override void Fill(SkillLevelBonusPopupSceneArgs args)
    {
        var master = CommandSkillMasterCache.ByCommandSkillId[args.CommandSkillId];
        var levelType = args.IsExtraSkill ? CommandSkillLevelType.ExtraEffect : CommandSkillLevelType.Base;
        // An unknown highest level makes the comparison false, so nothing is cut off then. With a
        // highest level of 5, bonuses for levels 6 and up are left out.
        var bonuses = master.LevelBonuses.Where(bonus => bonus.LevelType == levelType && !(bonus.Level > args.MaxLevel)).OrderBy(static bonus => bonus.Level).ToArray();
        SkillName.Text = args.ExtraSkillName ?? master.Name;
        ShowSummary(bonuses.Where(bonus => IsReached(bonus.Level)));
        rows.ReplaceAll(
        [
            .. bonuses.Select(bonus => new SkillLevelBonus(
                bonus.Level, bonus.BonusType.ToLabelText() + bonus.BonusType.GetValueString(bonus.Value1, bonus.Value2, bonus.Value3), IsReached(bonus.Level))),
            .. master.CommandSkillType is CommandSkillType.Normal or CommandSkillType.Spectacle ? GetStampRows() : [],
        ]);
    }

    /// <summary>
    /// With no current level the test passes before any comparison; at 5.5, level 5 is reached and
    /// level 6 isn't.
    /// </summary>
    private bool IsReached(float level) => Args.CurrentLevel is not { } current || level <= current;

    private void ShowSummary(IEnumerable<CommandSkillLevelBonusMasterResponse> reached)
    {
        LevelPanel.Show(Args.CurrentLevel is not null);
        BonusParamTitle.Text = (Args.CurrentLevel is null ? Term.Character.MaxSkillLevelBonus : Term.Character.CurrentSkillLevelBonus).GetTerm();
        CurrentLevelText.Text = $"{Args.CurrentLevel:0.0}[{Term.Character.LabelMax.GetTerm()}{Args.MaxLevel:0}]";

        // Bonuses of one type become a single line with their values added: 3 and 5 of the same
        // type show as 8. The array fixes one order for names and values, which stand in two texts
        // and must match line by line.
        var kinds = reached.GroupBy(static bonus => bonus.BonusType).OrderBy(static kind => kind.Key).ToArray();
        BonusName.Text = string.Join('\n', kinds.Select(static kind => kind.Key.ToLabelText()));
        BonusParam.Text = string.Join('\n', kinds.Select(static kind =>
            kind.Key.GetValueString(kind.Sum(static bonus => bonus.Value1), kind.Sum(static bonus => bonus.Value2), kind.Sum(static bonus => bonus.Value3))));
        BonusName.InvalidateMeasure();
    }

    /// <summary>The stamps that the book gives for the highest level.</summary>
    private IEnumerable<SkillLevelBonus> GetStampRows() =>
        from reward in CharacterBookRewardMasterCache.ByCharacterGroupIdAndRewardCategory[(Args.CharacterGroupId, CharacterBookRewardCategory.SkillLevelMax)]
        where reward.Item.ObjectCategory == ObjectCategory.Stamp
        let level = CharacterMasterCache.ByCharacterGroupId[Args.CharacterGroupId].First().MaxSkillLevel
        select new SkillLevelBonus((int)level, ObjectCategory.Stamp.ToTermText(), IsReached(level), reward.Item.ObjectId);
}
