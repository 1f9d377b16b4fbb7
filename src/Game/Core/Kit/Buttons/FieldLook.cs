namespace Shanmen.Game;

/// <summary>Frames the field that has the keyboard.</summary>
public sealed class FieldLook : Component
{
    protected override void Step()
    {
        if (Get<InputField>() is not { } field || Get<Image>() is not { } frame) return;
        frame.Sprite = !field.Interactable ? "Kit/field-disabled" : field.Focused ? "Kit/field-focused" : "Kit/field";
    }
}
