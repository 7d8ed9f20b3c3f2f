namespace Engine;

/// <summary>Whatever clips move, several at once: layer after layer, and within a layer each clip over the one before.</summary>
internal interface IClipMixer
{
    /// <summary>Clips that are mixed from now on fade into each other, over what earlier layers made.</summary>
    void BeginLayer();

    void Mix(AnimationClip clip, float time, float weight);

    /// <summary>Lets what lies below the layer through, unless its weight is full.</summary>
    void EndLayer(float weight);
}
