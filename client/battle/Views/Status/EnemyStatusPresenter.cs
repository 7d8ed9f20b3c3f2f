/*
 * Builds an enemy's status panel around an HP gauge copied from a template that fits its type and
 * wave. Initialize has to make that copy before it calls the base, which reads HpGauge to fill and
 * tint it. The element and boss icons are set once afterwards and do not follow later changes.
 */
using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Areas.Battle.Scripts.Quest;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Tools;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>The gauge of an enemy, with its element.</summary>
public sealed class EnemyStatusPresenter : BattleMemberStatusPresenter<Enemy>
{
    /// <summary>
    /// The order decides which icon wins: an enemy with both Water and Light shows Water, as it
    /// comes first here.
    /// </summary>
    private static readonly Elements[] elements = [Elements.Fire, Elements.Thunder, Elements.Water, Elements.Light, Elements.Dark];

    /// <summary>
    /// Null until Initialize makes the copy, so HpGauge must not be used earlier.
    /// </summary>
    private HorizontalGauge hpGauge = null!;

    [Stored]
    private Image _bossIcon = null!;

    [Stored]
    private Image _elementIcon = null!;

    [Stored]
    private ElementIconSpriteSelector _elementIconSprites = null!;

    [Stored]
    private HorizontalGauge _bossHpGaugeTemplate = null!;

    [Stored]
    private HorizontalGauge _bossHpGauge2Template = null!;

    [Stored]
    private HorizontalGauge _zakoHpGaugeTemplate = null!;

    [Stored]
    private Transform _gaugeRoot = null!;

    protected override HorizontalGauge HpGauge => hpGauge;

    public override void Initialize(Enemy enemy, SceneSharedParameters sceneShared)
    {
        var isBoss = enemy.EnemyType.IsBoss();
        // The flag is true only for a boss in the last wave; a boss in an earlier wave gets the
        // second boss template.
        hpGauge = GetGaugeTemplate(enemy.EnemyType, isBoss && enemy.IsLastWave).Copy(_gaugeRoot);
        QuorinUtility.SetLayer(SceneObject, hpGauge.SceneObject, true);
        // The panel takes the width of the chosen gauge, and Locate later uses that size to keep
        // it inside the field.
        RectTransform.SetWidth(((RectTransform)hpGauge.Transform).GetWidth());
        base.Initialize(enemy, sceneShared);
        _elementIcon.Sprite = GetElementIconSprite(enemy.Element);
        // A neutral enemy has no sprite, so its image is hidden instead of being drawn empty.
        _elementIcon.Show(_elementIcon.Sprite is not null);
        _bossIcon.Show(isBoss);
    }

    /// <summary>
    /// A normal enemy ignores the flag. A type without a template throws, so a new one needs its
    /// own case here.
    /// </summary>
    public HorizontalGauge GetGaugeTemplate(EnemyType enemyType, bool isBossAndLastWave) => enemyType switch
    {
        EnemyType.Boss => isBossAndLastWave ? _bossHpGaugeTemplate : _bossHpGauge2Template,
        EnemyType.Normal => _zakoHpGaugeTemplate,
        _ => throw new ArgumentOutOfRangeException(nameof(enemyType), enemyType, null),
    };

    /// <summary>The first of its elements; none for a neutral one.</summary>
    public Sprite? GetElementIconSprite(Elements element) =>
        element.HasFlag(Elements.Neutral) ? null : _elementIconSprites.GetSprite(Array.Find(elements, flag => element.HasFlag(flag)));
}
