using Solvane.Quorin.Areas.Battle.Components;
using Solvane.Quorin.Areas.Battle.Scripts.Quest;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Tools;

namespace Solvane.Quorin.Areas.Battle.Presenters;

/// <summary>The gauge of an enemy, with its element. The one boss of the last wave has it across the top of the screen.</summary>
public sealed class EnemyStatusPresenter : BattleMemberStatusPresenter<Enemy>
{
    private static readonly Elements[] elements = [Elements.Fire, Elements.Thunder, Elements.Water, Elements.Light, Elements.Dark];

    private HorizontalGauge hpGauge = null!;
    private bool isAtTop;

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

    /// <summary>Lays the panel out for the top of the screen.</summary>
    [Stored]
    private AnimationClip _topLayout = null!;

    /// <summary>Where on the canvas it stands then.</summary>
    [Stored]
    private Vector2 _topPlace = Vector2.Zero;

    protected override HorizontalGauge HpGauge => hpGauge;

    public override void Initialize(Enemy enemy, SceneSharedParameters sceneShared)
    {
        var isBoss = enemy.EnemyType.IsBoss();
        isAtTop = isBoss && enemy.IsLastWave && !enemy.BattleField.AllMembers().Any(other => other != enemy && other is Enemy { EnemyType: EnemyType.Boss });
        hpGauge = GetGaugeTemplate(enemy.EnemyType, isAtTop).Copy(_gaugeRoot);
        QuorinUtility.SetLayer(SceneObject, hpGauge.SceneObject, true);
        RectTransform.SetWidth(((RectTransform)hpGauge.Transform).GetWidth());
        if (isAtTop)
        {
            _topLayout.Sample(SceneObject, 0);
        }

        base.Initialize(enemy, sceneShared);
        _elementIcon.Sprite = GetElementIconSprite(enemy.Element);
        _elementIcon.Show(_elementIcon.Sprite is not null);
        _bossIcon.Show(isBoss);
    }

    public override void Locate(Vector2 origin)
    {
        if (isAtTop)
        {
            RectTransform.AnchoredPosition = _topPlace - origin;
        }
        else
        {
            base.Locate(origin);
        }
    }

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
