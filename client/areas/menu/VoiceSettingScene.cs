using Solvane.Quorin.Areas.Menu.Presenters.Voice;
using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Quorin.Data.Avatar;
using Solvane.Quorin.Features.Audio;
using Solvane.Share.Responses.Avatar;

namespace Solvane.Quorin.Areas.Menu.Scenes;

public sealed class VoiceSettingSceneArgs() : SolvaneSceneArgsBase(SceneNames.VoiceSetting);

/// <summary>The voices that fit the avatar. The chosen one is stored when the player leaves.</summary>
public sealed class VoiceSettingScene : MenuPageSceneBase
{
    private readonly ReactiveCollection<VoiceMasterResponse> _voices = [];

    [Stored]
    public VoiceItemListPresenter VoiceListPresenter { get; set; } = null!;

    private static UserInfo Info => ApplicationContext.Current.User.UserInfo;

    public override IObservable<Unit> AdaptAsync(bool stayVisible, NavigationOptions options)
    {
        SetupVoiceList();
        return base.AdaptAsync(stayVisible, options);
    }

    public override IObservable<Unit> Leave(bool stayVisible, NavigationOptions options)
    {
        AvatarVoicePlayer.Stop();
        return (stayVisible ? Observable.ReturnUnit() : SaveAsync(VoiceListPresenter.CurrentVoiceId.Value)).SelectMany(_ => base.Leave(stayVisible, options));
    }

    protected override void InitializeCore()
    {
        SetupVoiceList();
        VoiceListPresenter.Initialize(_voices, SceneShared);
    }

    private static IObservable<Unit> SaveAsync(int voiceId)
    {
        var worn = Info.AvatarInfo.Value;
        if (voiceId == worn.VoiceId)
        {
            return Observable.ReturnUnit();
        }

        AvatarInfoResponse[] looks = [.. Info.AvatarInfos.Value!.Values.Select(look => new AvatarInfoResponse(look) { VoiceId = look.AvatarSex == worn.AvatarSex ? voiceId : look.VoiceId })];
        return new SolvaneClient().User.UpdateAvatarInfoByResponseAsync(worn.AvatarSex, looks).Do(Info.UpdateByResponse).ToUnit();
    }

    private static int? FindDefaultVoice(CharacterSex sex) => VoiceMasterCache.VoiceByVoiceId.Values
        .Where(voice => voice.Sex == sex && voice.AcquireType == VoiceAcquireType.Default).MinBy(static voice => voice.VoiceId)?.VoiceId;

    private void SetupVoiceList()
    {
        var (worn, owned) = (Info.AvatarInfo.Value, ApplicationContext.Current.User.UserVoiceList.ByVoiceId);
        _voices.ReplaceAll([.. VoiceMasterCache.VoiceByVoiceId.Values
            .Where(voice => voice.Sex == worn.AvatarSex && owned.ContainsKey(voice.VoiceId)).OrderBy(static voice => (voice.Order, voice.VoiceId))]);
        VoiceListPresenter.CurrentVoiceId.Value = _voices.Any(voice => voice.VoiceId == worn.VoiceId) ? worn.VoiceId : FindDefaultVoice(worn.AvatarSex) ?? worn.VoiceId;
    }
}
