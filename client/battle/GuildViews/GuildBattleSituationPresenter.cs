/*
 * Compares the points of both guilds, with one row for each place where they fight. Initialize
 * shows the rows of the places that are valid for the user's guild and feeds each from both
 * guilds' points there. On every change a row sets its texts, its image and its gauge anew. Either
 * of two buttons hides the panel.
 */
using Solvane.Quorin.Areas.Battle.Scripts.Guild;
using Solvane.Quorin.Areas.GuildBattle.Presenters;

namespace Solvane.Quorin.Areas.Battle.Presenters.Guild;

/// <summary>How both guilds stand at each of the places where they fight.</summary>
public sealed class GuildBattleSituationPresenter : SolvanePresenterBase<GuildBattleField>
{
    /// <summary>In the order of the places' numbers, and hidden to begin with.</summary>
    [Stored]
    private GuildBattleSituationItemPresenter[] _items = [];

    [Stored]
    private Button _closeButton = null!;

    [Stored]
    private Button _backgroundButton = null!;

    public override void Initialize(GuildBattleField field, SceneSharedParameters sceneShared)
    {
        foreach (var (type, mine) in field.MyParty.GpByField.Where(entry => field.MyParty.IsValidField[entry.Key]))
        {
            // Places are numbered from 1 and the rows from 0, so place 1 takes _items[0]. A valid
            // place without a row would throw here.
            var item = _items[(int)type - 1];
            item.Initialize(field, sceneShared);
            item.Show(true);
            // Gives nothing until both guilds' points have a value, then fires when either
            // changes. The row is initialized before this, since the first pair may come at once.
            mine.CombineLatest(field.EnemyParty.GpByField[type]).Subscribe(points => item.OnGpChanged(points.First, points.Second)).AddTo(LifetimeDisposables);
        }

        Array.ForEach([_closeButton, _backgroundButton], button => button.SubscribeTap(sceneShared.CanUserInput, () => this.Show(false)).AddTo(LifetimeDisposables));
    }
}

/// <summary>
/// One place's row. Initialize has to come before OnGpChanged, which asks the field how the guilds
/// stand.
/// </summary>
public sealed class GuildBattleSituationItemPresenter : SolvanePresenterBase<GuildBattleField>
{
    /// <summary>
    /// The gauge takes whole numbers, so a share is scaled up before it is cut off: 0.625 gives
    /// 3,750 and 6,250.
    /// </summary>
    private const int WholeGauge = 10_000;

    private GuildBattleField _guildBattleField = null!;

    [Stored]
    private TextElement _myPartyGpText = null!;

    [Stored]
    private TextElement _enemyPartyGpText = null!;

    [Stored]
    private ImageElement _situationImage = null!;

    /// <summary>Winning, losing and close.</summary>
    [Stored]
    private Sprite[] _situationSprites = [];

    [Stored]
    private GpGauge _gpGauge = null!;

    public override void Initialize(GuildBattleField field, SceneSharedParameters sceneShared) => _guildBattleField = field;

    public void OnGpChanged(long myPartyGp, long enemyPartyGp)
    {
        (_myPartyGpText.Text, _enemyPartyGpText.Text) = ($"{myPartyGp:#,0}GP", $"{enemyPartyGp:#,0}GP");
        // The sprites lie one below the state's number, so state 1 takes the first.
        _situationImage.Sprite = _situationSprites[(int)_guildBattleField.GetGuildBattleSituationState(myPartyGp, enemyPartyGp, forHeader: true) - 1];

        var share = GuildBattleGpGaugeBiasFiter.Apply(GpGaugePresenter.TugOfWarWinningPercentage(myPartyGp, enemyPartyGp), myPartyGp + enemyPartyGp);
        _gpGauge.ShowGauge((long)((1 - share) * WholeGauge), (long)(share * WholeGauge));
    }
}
