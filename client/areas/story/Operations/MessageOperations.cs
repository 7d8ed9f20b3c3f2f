/*
 * Shows lines and choices in the message window and clears them. CharacterMessageOperation builds
 * on MessageOperation: it sets the face, runs the line and a sign side by side, and takes the sign
 * away afterwards. The observables returned finish no sooner than the window's own, so the script
 * can wait on them.
 */
using Solvane.Quorin.Features.Scripting.Implementation;

namespace Solvane.Quorin.Features.Scripting.Operations.Interactive;

/// <summary>A line, with its speaker brought forward unless told otherwise.</summary>
public sealed class MessageOperation : StoryOperation, IUserInteractionRequired
{
    public IObservable<Unit> Execute(
        SolvaneInterpreterContext ctx, string objectId, string message,
        string? template = null, string? voiceId = null, string? nameLabel = null, bool? highlighting = null, string? iconId = null)
    {
        // The voice is handed to the window with the line and is not joined into the WhenAll
        // below. Without an ID it is an empty step.
        var voice = string.IsNullOrEmpty(voiceId) ? Done : ctx.SoundService.PlayVoiceAsync(voiceId);
        // Only an explicit false leaves out the highlighting; null counts as true.
        var hop = highlighting == false ? Done : ctx.StageService.HighlightObject(ctx, objectId);
        return Observable.WhenAll(hop, ctx.MessageWindowService.ShowMessage(ctx, objectId, message, template, nameLabel, voice, iconId));
    }
}

/// <summary>A line with a face, which stays, and a sign, which goes with the line.</summary>
public sealed class CharacterMessageOperation : StoryOperation, IUserInteractionRequired
{
    public IObservable<Unit> Execute(
        SolvaneInterpreterContext ctx, string objectId, string message, string? faceType = null, string? emotion = null,
        string? template = null, string? voiceId = null, string? nameLabel = null, bool? highlighting = null, string? iconId = null)
    {
        // With no face named, the one worn now stays.
        if (!string.IsNullOrEmpty(faceType))
        {
            new SetFacialExpressionOperation().Execute(ctx, objectId, faceType);
        }

        var line = new MessageOperation().Execute(ctx, objectId, message, template, voiceId, nameLabel, highlighting, iconId);
        if (string.IsNullOrEmpty(emotion))
        {
            // A sign from an earlier EmotionOperation would otherwise stand beside a line that has
            // none.
            RemoveSign();
            return line;
        }

        // WhenAll waits for both, so a short sign does not vanish before the line is over.
        return Observable.WhenAll(line, new EmotionOperation().Execute(ctx, objectId, emotion)).Do(_ => RemoveSign());

        void RemoveSign() => new RemoveEmotionOperation().Execute(ctx, objectId);
    }
}

/// <summary>Whatever the reader chooses, the story goes on alike.</summary>
public sealed class ChooseOperation : StoryOperation, IUserInteractionRequired
{
    public IObservable<Unit> Execute(SolvaneInterpreterContext ctx, string[] items) => ctx.MessageWindowService.ShowChooser(ctx, items).ToUnit();
}

public sealed class ClearMessageOperation : StoryOperation
{
    public IObservable<Unit> Execute(SolvaneInterpreterContext ctx) => ctx.MessageWindowService.ClearMessages(ctx);
}
