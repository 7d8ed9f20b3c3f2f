namespace Solvane.Quorin.Features.UI;

/// <summary>Keeps emoji and other characters that take two units out of an input field, which still follows its own rule.</summary>
public class PreventInputSurrogateCharacter : ScriptComponent
{
    protected override void OnAwake()
    {
        var field = GetComponent<InputField>()!;
        field.OnValidateInput += (text, index, added) => !IsActiveAndEnabled ? added
            : char.IsSurrogate(added) ? '\0'
            : field.Validate(text, index, added);
    }
}
