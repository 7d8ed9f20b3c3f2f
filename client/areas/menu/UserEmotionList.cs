using Solvane.Quorin.Data.General;
using Solvane.Share.Responses.User;
using Talmet.Quorin.Reactive;

namespace Solvane.Quorin.Areas.Menu.Scripts.Emotion;

/// <summary>The gestures that the player has, and those that lie at hand.</summary>
public sealed class UserEmotionList
{
    public Dictionary<int, Emotion> ByEmotionId { get; set; } = [];

    /// <summary>Empty positions hold none.</summary>
    public Dictionary<int, Emotion?> CurrentEmotionByPositionId { get; set; } = [];

    public Emotion[] All => [.. ByEmotionId.Values];

    public void UpdateAllByResponses(UserEmotionAndPositionResponse response)
    {
        ByEmotionId = response.AllEmotions.Select(ToEmotion).OfType<Emotion>().ToDictionary(emotion => emotion.EmotionId);
        CurrentEmotionByPositionId = response.PositionSettings
            .Where(setting => setting.PositionId is not null)
            .ToDictionary(setting => setting.PositionId.GetValueOrDefault(), setting => ToEmotion(setting.EmotionId));
    }

    private static Emotion? ToEmotion(int emotionId) => emotionId < 1 ? null : new(EmotionMasterCache.ByEmotionId[emotionId]);
}

/// <summary>A gesture of the avatar.</summary>
public sealed class Emotion(EmotionMasterResponse master)
{
    public int EmotionId => master.EmotionId;

    public string Name => master.Name;

    /// <summary>What the avatar plays for it.</summary>
    public string ActionName => master.ActionName;

    public LazyObservable<Sprite?> Icon { get; } = new(() => master.Icon.LoadSpriteAsync());

    public LazyObservable<Sprite?> IconSmall { get; } = new(() => master.IconSmall.LoadSpriteAsync());
}
