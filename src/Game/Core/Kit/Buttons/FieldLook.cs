/*
 * Chooses the frame's sprite anew in each step from the InputField beside it, and does nothing
 * without both.
 */
namespace Shanmen.Game;

/// <summary>Frames the field that has the keyboard.</summary>
public sealed class FieldLook : Component
{
    protected override void Step()
    {
        if (Get<InputField>() is not { } field || Get<Image>() is not { } frame) return;
        // Order decides: a disabled field looks disabled even while focused.
        frame.Sprite = field switch
        {
            { Interactable: false } => "Kit/field-disabled",
            { Focused: true } => "Kit/field-focused",
            _ => "Kit/field",
        };
    }
}
