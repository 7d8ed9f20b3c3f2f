using Solvane.Quorin.Areas.Battle.Scripts.Guild;

namespace Solvane.Quorin.Areas.Battle.Presenters.Guild;

/// <summary>The button bears the guild's name. The menu also leads to the other places' points.</summary>
public sealed class GuildBattleMenuPresenter : BattleMenuPresenterBase<IGuildField>
{
    private IGuildField battle = null!;

    [Stored]
    private TextElement _myPartyNameText = null!;

    [Stored]
    private Button _battleDetailButton = null!;

    /// <summary>What the button for details opens. Against monsters there is nothing of the kind.</summary>
    [Stored]
    private PanelBase? SituationButton { get; set; }

    public override void Initialize(IGuildField field, SceneSharedParameters sceneShared)
    {
        battle = field;
        Initialize(field.Field, field.AwayRequest, sceneShared);
        IsOpen.Select(isShown => isShown ? "選單" : field.GuildName).SubscribeToText(_myPartyNameText).AddTo(LifetimeDisposables);
        _battleDetailButton.Show(SituationButton is not null);
        _battleDetailButton.SubscribeTap(sceneShared.CanUserInput, () =>
        {
            TapSound.Play();
            SituationButton!.Show(true);
        }).AddTo(LifetimeDisposables);
    }

    /// <summary>The chat closes itself.</summary>
    protected override void Back()
    {
        if (SituationButton is { Visibility.Value: Visibility.Visible })
        {
            SituationButton.Show(false);
        }
        else if (IsOpen.Value || !battle.Field.Visual.ShowCommandPanelOverlay.Value)
        {
            Toggle();
        }
    }
}
