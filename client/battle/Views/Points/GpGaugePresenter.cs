using Solvane.Quorin.Areas.Battle.Presenters.Guild;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Features.Effect;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Battle.Presenters;

public sealed record GpGaugePresenterArgs(IBattleFieldPresenter FieldPresenter, IReadOnlyReactiveProperty<long> MyPartyGp, IReadOnlyReactiveProperty<long> EnemyPartyGp);

/// <summary>The tug of war of a guild battle: the enemy's points from the left, one's own from the right.</summary>
public sealed class GpGaugePresenter : TalmetBehaviour
{
    public const float LogialScreenWidth = 640;

    private IBattleFieldPresenter fieldPresenter = null!;

    [Stored]
    private Image _myPartyGpGauge = null!;

    [Stored]
    private Image _enemyPartyGpGauge = null!;

    [Stored]
    private Image _gpGaugeMark = null!;

    [Stored]
    private Text _myPartyGpText = null!;

    [Stored]
    private Text _enemyPartyGpText = null!;

    /// <summary>Flares on the side that has gained.</summary>
    [Stored]
    private EffectController _myPartyEffect = null!;

    [Stored]
    private EffectController _enemyPartyEffect = null!;

    /// <summary>One's own share; a half while nobody has any.</summary>
    public static float TugOfWarWinningPercentage(long myPartyGp, long enemyPartyGp) =>
        myPartyGp + enemyPartyGp == 0 ? 0.5f : (float)((double)myPartyGp / (myPartyGp + enemyPartyGp));

    public void Initialize(GpGaugePresenterArgs argument)
    {
        fieldPresenter = argument.FieldPresenter;
        argument.MyPartyGp.CombineLatest(argument.EnemyPartyGp).Subscribe(totals =>
        {
            var (mine, theirs) = totals;
            var width = GuildBattleGpGaugeBiasFiter.Apply(TugOfWarWinningPercentage(mine, theirs), mine + theirs) * LogialScreenWidth;
            _myPartyGpGauge.RectTransform.SetWidth(width);
            _enemyPartyGpGauge.RectTransform.SetWidth(LogialScreenWidth - width);
            _gpGaugeMark.RectTransform.AnchoredPosition(x: LogialScreenWidth - width);
            (_myPartyGpText.text, _enemyPartyGpText.text) = ($"{mine:#,0}GP", $"{theirs:#,0}GP");
        }).AddTo(LifetimeDisposables);
    }

    /// <summary>Lets the points for a member that has fallen fly to the other side.</summary>
    public void CreateSmashGpBonusEffect(IBattleMemberPresenter memberPresenter, long gp)
    {
        var style = memberPresenter.Member.IsFriendlyMember ? ImageNumber.GainGpRedAssetId : ImageNumber.GainGpBlueAssetId;
        memberPresenter.CreateGpBonusGainEffect((int)gp, this, fieldPresenter.Model.Parameters.BattleImageNumbersByNumberAssetId[style]);
    }

    public void ShowGaugeEffect(bool isPlayerSide)
    {
        var flare = isPlayerSide ? _myPartyEffect : _enemyPartyEffect;
        flare.Stop(false);
        flare.Play();
    }

    /// <summary>Clears away all points that are on their way, and the flares.</summary>
    public void EraseAll()
    {
        foreach (var bonus in fieldPresenter.FieldEffectRoot.GetComponentsInChildren<GpBonusGainEffectSweepMarker>(true))
        {
            Destroy(bonus.SceneObject);
        }

        _myPartyEffect.Show(false);
        _enemyPartyEffect.Show(false);
    }
}
