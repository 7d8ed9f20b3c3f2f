using Solvane.Quorin.Areas.Battle.Scripts.Guild;
using Solvane.Quorin.Features.Audio;

namespace Solvane.Quorin.Areas.Battle.Presenters.Guild;

/// <summary>The button with the guild's name, and behind it the ways to the other places' points and out of the battle.</summary>
public sealed class GuildBattleMenuPresenter : SolvanePresenterBase<IGuildField>
{
    [Stored]
    private TextElement _myPartyNameText = null!;

    [Stored]
    private PanelBase _basePanel = null!;

    [Stored]
    private Button _filter = null!;

    [Stored]
    private Button _menuButton = null!;

    [Stored]
    private Button _exitButton = null!;

    [Stored]
    private Button _battleDetailButton = null!;

    /// <summary>What the button for details opens. Against monsters there is nothing of the kind.</summary>
    [Stored]
    private PanelBase? SituationButton { get; set; }

    public override void Initialize(IGuildField field, SceneSharedParameters sceneShared)
    {
        var (battle, isOpen, canInput) = (field.Field, field.Field.Visual.IsMenuVisible, sceneShared.CanUserInput);
        isOpen.Subscribe(isShown =>
        {
            _myPartyNameText.Text = isShown ? "Menu" : field.GuildName;
            _basePanel.Show(isShown);
        }).AddTo(LifetimeDisposables);
        battle.CanOperateMenu.Subscribe(canOperate => (_menuButton.Interactable, isOpen.Value) = (canOperate, canOperate && isOpen.Value)).AddTo(LifetimeDisposables);
        _menuButton.SubscribeTap(canInput, Toggle).AddTo(LifetimeDisposables);
        _filter.SubscribeTap(canInput, () => isOpen.Value = false).AddTo(LifetimeDisposables);
        _battleDetailButton.Show(SituationButton is not null);
        _battleDetailButton.SubscribeTap(canInput, () =>
        {
            SolvaneAudioPlayer.SE.Play("SE_6009");
            SituationButton!.Show(true);
        }).AddTo(LifetimeDisposables);
        _exitButton.SubscribeClick(canInput, () =>
        {
            battle.CloseLongPressInvokedStuff(battle.FriendSide.Members, battle.EnemySide.Members);
            SolvaneAudioPlayer.SE.Play("SE_6009");
            return field.AwayRequest();
        }).AddTo(LifetimeDisposables);
        sceneShared.TriggerBroker.Register(SolvaneSceneBase.GlobalBackInvoked, _ => Observable.ReturnUnit().Do(_ => Back())).AddTo(LifetimeDisposables);

        void Toggle()
        {
            SolvaneAudioPlayer.SE.Play("SE_6009");
            isOpen.Value = !isOpen.Value;
        }

        // The chat closes itself.
        void Back()
        {
            if (SituationButton is { Visibility.Value: Visibility.Visible })
            {
                SituationButton.Show(false);
            }
            else if (battle.CanOperateMenu.Value && (isOpen.Value || !battle.Visual.ShowCommandPanelOverlay.Value))
            {
                Toggle();
            }
        }
    }
}
