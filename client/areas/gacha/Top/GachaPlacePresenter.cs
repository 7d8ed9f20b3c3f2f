using Solvane.Quorin.Features.Audio;
using Talmet.Quorin.Components.Imprex;

namespace Solvane.Quorin.Areas.Gacha.Presenters.GachaTop;

using Top = Scripts.GachaTop.GachaTop;

/// <summary>The tabs of the gacha top.</summary>
public sealed class GachaPlacePresenter : SolvanePresenterBase<Top>
{
    /// <summary>A tab takes a while to fill.</summary>
    private const double PauseSeconds = 1;

    private static readonly GachaPlace[] Places = [GachaPlace.FighterTab, GachaPlace.SorcererTab, GachaPlace.HunterTab, GachaPlace.HealerTab, GachaPlace.FriendTab];

    /// <summary>The four roles, then friends.</summary>
    [Stored]
    public Button[] Tabs { get; set; } = [];

    public override void Initialize(Top top, SceneSharedParameters sceneShared)
    {
        top.CurrentTab.Subscribe(SetFrame).AddTo(LifetimeDisposables);
        Tabs.Zip(Places, static (tab, place) => tab.OnClickAsObservable().Select(_ => place)).Merge()
            .Where(place => place != top.CurrentTab.Value && sceneShared.CanUserInput.Value)
            .ThrottleFirst(PauseSeconds)
            .Subscribe(place =>
            {
                SolvaneAudioPlayer.SE.Play("SE_0007");
                top.SelectRole(place);
            })
            .AddTo(LifetimeDisposables);
    }

    public void SetFrame(GachaPlace place)
    {
        foreach (var (tab, own) in Tabs.Zip(Places))
        {
            tab.GetComponent<ImprexApplier>()!.SwitchPattern(own == place ? ImprexPattern.Primary : ImprexPattern.Secondary);
        }
    }
}
