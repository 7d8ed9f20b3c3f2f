using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Share.Logics;
using Solvane.Share.Logics.Skill;
using static Solvane.Quorin.Features.UI.SolvaneColor;

namespace Solvane.Quorin.Areas.Menu.Presenters;

/// <summary>A row for each of a few things that can be resisted: in numbers for players, in words for enemies.</summary>
public abstract class ResistPresenterBase<TModel> : SolvanePresenterBase<TModel>
{
    private static readonly Dictionary<SupportSkillEffectiveParameter, Term.Quest> grades = new()
    {
        [SupportSkillEffectiveParameter.Effective] = Term.Quest.ParameterEffective,
        [SupportSkillEffectiveParameter.Normal] = Term.Quest.ParameterNormal,
        [SupportSkillEffectiveParameter.Mitigation] = Term.Quest.ParameterMitigation,
        [SupportSkillEffectiveParameter.Half] = Term.Quest.ParameterHalf,
        [SupportSkillEffectiveParameter.NotEffective] = Term.Quest.ParameterNotEffective,
        [SupportSkillEffectiveParameter.DontAffect] = Term.Quest.ParameterDontAffect,
    };

    private ResistInfoCategory category = ResistInfoCategory.PlayerResist;

    /// <summary>The values, in the order of the rows. Their icons and names stand in the template.</summary>
    [Stored]
    private Text[] _values = [];

    public static string GetResistText(int value) => grades[SupportSkillHelper.GetResistanceParameter(value)].GetTerm();

    public void Initialize(ResistInfoCategory category, TModel model, SceneSharedParameters sceneShared)
    {
        this.category = category;
        Initialize(model, sceneShared);
    }

    public override void Initialize(TModel model, SceneSharedParameters sceneShared) => Write(model, category == ResistInfoCategory.EnemyResist ? static (value, _) => GetResistText(value) : GetNumberText);

    public void ApplyPlayerResistValue(TModel model) => Write(model, GetNumberText);

    protected abstract IEnumerable<int> GetResists(TModel model);

    protected abstract string GetNumberText(int value, int row);

    private void Write(TModel model, Func<int, int, string> word)
    {
        foreach (var (row, value) in GetResists(model).Index())
        {
            _values[row].text = word(value, row);
        }
    }
}

/// <summary>Resistances to categories of status effects, in percent.</summary>
public abstract class StatusEffectResistPresenterBase(params int[] categoryIds) : ResistPresenterBase<IStatusEffectResist>
{
    protected override IEnumerable<int> GetResists(IStatusEffectResist model) => categoryIds.Select(id => model.Resists?.GetValueOrDefault(id) ?? 0);

    protected override string GetNumberText(int value, int row) => $"{(value >= 10000 ? value / 100 : value / 100f):0.##}";
}

/// <summary>Poison, confusion, paralysis, darkness, curse, sleep and dance, each in its colour.</summary>
public sealed class DiseaseResistPresenter() : StatusEffectResistPresenterBase(40070, 40010, 40020, 40040, 40050, 40030, 40060)
{
    private static readonly Color[] colors =
        [EffectColor.Poison, EffectColor.Confusion, EffectColor.Paralysis, EffectColor.Darkness, EffectColor.Curse, EffectColor.Sleep, EffectColor.Dance];

    protected override string GetNumberText(int value, int row) => base.GetNumberText(value, row).ToEnclosedInColorTag(colors[row]);
}

/// <summary>Lowered attack, dexterity, speed, MP recovery and resistance, and raised damage.</summary>
public sealed class StatusDebuffResistPresenter() : StatusEffectResistPresenterBase(20010, 20030, 20070, 30090, 30051, 30120);

/// <summary>Fire, thunder, water, light and dark, each in its colour.</summary>
public sealed class ElementResistPresenter : ResistPresenterBase<IElementValue>
{
    private static readonly Color[] colors = [ElementColor.Fire, ElementColor.Thunder, ElementColor.Water, ElementColor.Light, ElementColor.Dark];

    protected override IEnumerable<int> GetResists(IElementValue model) => [model.Fire, model.Thunder, model.Water, model.Light, model.Dark];

    protected override string GetNumberText(int value, int row) => $"{value}".ToEnclosedInColorTag(colors[row]);
}
