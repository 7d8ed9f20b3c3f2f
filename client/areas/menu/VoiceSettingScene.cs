using Solvane.Quorin.Areas.Menu.Presenters.Voice;
using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Quorin.Data.Avatar;
using Solvane.Quorin.Features.Audio;
using Solvane.Share.Responses.Avatar;

namespace Solvane.Quorin.Areas.Menu.Scenes;

public sealed class VoiceSettingSceneArgs() : SolvaneSceneArgsBase(SceneNames.VoiceSetting);

/// <summary>The voice in use above the others that fit the avatar. A new choice is stored when the player leaves.</summary>
public sealed class VoiceSettingScene : MenuPageSceneBase
{
    private readonly ReactiveCollection<VoiceMasterResponse> _voices = [];
    private VoiceMasterResponse[] _allVoices = [];
    private int _currentVoiceId;

    [Stored]
    public VoiceItemPresenter CurrentVoicePresenter { get; set; } = null!;

    [Stored]
    public VoiceItemListPresenter VoiceListPresenter { get; set; } = null!;

    private static UserInfo Info => ApplicationContext.Current.User.UserInfo;

    public override IObservable<Unit> Leave(NavigationOptions options)
    {
        AvatarVoicePlayer.Stop();
        return StoreOnLeaving(options, () => SaveAsync(_currentVoiceId)).SelectMany(_ => base.Leave(options));
    }

    protected override void InitializeCore()
    {
        SetupVoiceList();
        CurrentVoicePresenter.Initialize(VoiceMasterCache.VoiceByVoiceId[_currentVoiceId], SceneShared);
        CurrentVoicePresenter.ChangeButton.Show(false);
        VoiceListPresenter.Initialize(_voices, SceneShared);
        VoiceListPresenter.ChangeRequest().Subscribe(voice =>
        {
            _currentVoiceId = voice.VoiceId;
            UpdateVoiceList();
        }).AddTo(LifetimeDisposables);
    }

    protected override void Fill(Arrival arrival)
    {
        SetupVoiceList();
        UpdateVoiceList();
    }

    protected override void OnApplicationQuit() => StoreOnQuitting(() => SaveAsync(_currentVoiceId));

    private static IObservable<Unit> SaveAsync(int voiceId)
    {
        var worn = Info.AvatarInfo.Value;
        if (voiceId == worn.VoiceId)
        {
            return Observable.ReturnUnit();
        }

        var (male, female) = (WithVoice(CharacterSex.Male), WithVoice(CharacterSex.Female));
        return new SolvaneClient().User.UpdateAvatarInfoAsync(
            worn.AvatarSex,
            male.AvatarFaceId,
            male.AvatarEyeColorId,
            male.AvatarHairId,
            male.AvatarHairColorId,
            male.AvatarHeaddressId,
            male.AvatarHeaddressUserAccessoryId,
            male.AvatarFaceAccessoryId,
            male.AvatarFaceUserAccessoryId,
            male.VoiceId,
            female.AvatarFaceId,
            female.AvatarEyeColorId,
            female.AvatarHairId,
            female.AvatarHairColorId,
            female.AvatarHeaddressId,
            female.AvatarHeaddressUserAccessoryId,
            female.AvatarFaceAccessoryId,
            female.AvatarFaceUserAccessoryId,
            female.VoiceId).Do(Info.UpdateByResponse).ToUnit();

        AvatarInfoResponse WithVoice(CharacterSex sex)
        {
            AvatarInfoResponse look = new(Info.AvatarInfos.Value![sex]);
            look.VoiceId = sex == worn.AvatarSex ? voiceId : look.VoiceId;
            return look;
        }
    }

    private static int? FindDefaultVoice(CharacterSex sex) => VoiceMasterCache.VoiceByVoiceId.Values
        .Where(voice => voice.Sex == sex && voice.AcquireType == VoiceAcquireType.Default).MinBy(static voice => voice.VoiceId)?.VoiceId;

    private void SetupVoiceList()
    {
        var (worn, owned) = (Info.AvatarInfo.Value, ApplicationContext.Current.User.UserVoiceList.ByVoiceId);
        _allVoices = [.. VoiceMasterCache.VoiceByVoiceId.Values
            .Where(voice => voice.Sex == worn.AvatarSex && owned.ContainsKey(voice.VoiceId)).OrderBy(static voice => (voice.Order, voice.VoiceId))];
        _currentVoiceId = Array.Exists(_allVoices, voice => voice.VoiceId == worn.VoiceId) ? worn.VoiceId : FindDefaultVoice(worn.AvatarSex) ?? worn.VoiceId;
    }

    private void UpdateVoiceList()
    {
        CurrentVoicePresenter.Model.Value = VoiceMasterCache.VoiceByVoiceId[_currentVoiceId];
        _voices.ReplaceAll(Array.FindAll(_allVoices, voice => voice.VoiceId != _currentVoiceId));
    }
}
