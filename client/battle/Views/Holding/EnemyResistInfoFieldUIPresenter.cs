/*
 * Completes the panel of a held enemy with a weak element, or with a text if there is none. The
 * base class opens and shuts the panel and fills in the ailments; Initialize then asks
 * FindWeakElement and shows either the icon or NoWeak. The elements are read once, so a later
 * change of them is not shown.
 */
using Solvane.Quorin.Areas.Battle.Scripts.Quest;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Share.Logics;
using Solvane.Share.Logics.Skill;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>What a held enemy resists, and the element that it fears.</summary>
public sealed class EnemyResistInfoFieldUIPresenter : ResistInfoPresenter<Enemy>
{
    [Stored]
    public Image WeakElement { get; private set; } = null!;

    [Stored]
    public Text NoWeak { get; private set; } = null!;

    [Stored]
    public ElementIconSpriteSelector ElementIconAtlas { get; private set; } = null!;

    /// <summary>The first that works well, if any does.</summary>
    public static Elements? FindWeakElement(IElementValue resists) => new (Elements? Element, int Resist)[]
    {
        (Elements.Fire, resists.Fire),
        (Elements.Water, resists.Water),
        (Elements.Thunder, resists.Thunder),
        (Elements.Light, resists.Light),
        (Elements.Dark, resists.Dark),
    }.FirstOrDefault(static entry => SupportSkillHelper.GetResistanceParameter(entry.Resist) == SupportSkillEffectiveParameter.Effective).Element;

    public override void Initialize(Enemy enemy, SceneSharedParameters sceneShared)
    {
        base.Initialize(enemy, sceneShared);
        // Ties the enemy's skill name flag to this panel, so that the two change together.
        enemy.ResistInfo.Visible.Subscribe(isVisible => enemy.IsSkillCountSkillNameVisible.Value = isVisible).AddTo(LifetimeDisposables);
        // Missing element data and the lack of an effective element both end as a null sprite. If
        // water and dark are both effective, water wins, as it stands earlier in FindWeakElement.
        WeakElement.Sprite = enemy.ResistInfo.ElementValue is { } resists && FindWeakElement(resists) is { } weak ? ElementIconAtlas.GetSprite(weak) : null;
        WeakElement.Show(WeakElement.Sprite is not null);
        NoWeak.Show(WeakElement.Sprite is null);
    }
}
