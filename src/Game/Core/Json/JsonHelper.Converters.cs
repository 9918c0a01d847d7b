/*
 * Holds the converters that JsonHelper puts into the process-wide settings, for primitives, text
 * and colours. The serializer picks one by CanConvert and calls it for each matching value. They
 * differ on bad input: a primitive falls back to a kept value and reading goes on, while an object
 * or array in place of text ends the whole conversion.
 */
using System.Globalization;
using Hushery.Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

public static partial class JsonHelper
{
    /// <summary>Primitive values travel as text; numbers and truth values are read as well.</summary>
    public class StringPrimitiveConverter : JsonConverter
    {
        /// <summary>
        /// Enumerations, decimal and string aren't primitive to .NET, so they don't come here.
        /// </summary>
        public override bool CanConvert(Type? objectType) => objectType is { IsPrimitive: true };

        public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
        {
            // The fallback is the value already present if the serializer passes one, else the
            // type's zero, such as 0 or false.
            var kept = existingValue ?? Activator.CreateInstance(objectType);
            if (reader.TokenType == JsonToken.Null)
                return kept;

            try
            {
                if (reader.Value == null)
                {
                    // An object or array has no single value. The reader must move to its end, or
                    // the serializer would take the inner tokens for what follows. The exception
                    // then leads to the same fallback as other bad values.
                    reader.Skip();
                    throw new InvalidCastException();
                }

                // "12" becomes 12 for an int, true becomes 1 and 1.5 rounds to 2. "300" for a byte
                // overflows and gives the fallback.
                return Convert.ChangeType(reader.Value, objectType, CultureInfo.InvariantCulture);
            }
            catch (Exception e) when (e is FormatException or OverflowException or InvalidCastException)
            {
                // One bad value costs only itself. It isn't logged: it may be a secret.
                Log.Error($"JSON value at '{reader.Path}' is no {objectType.Name}");
                return kept;
            }
        }

        /// <summary>
        /// The result is quoted text, with true as "True". The digit limits hide binary rounding:
        /// 0.1 + 0.2 as a double is written as "0.3".
        /// </summary>
        public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) => writer.WriteValue(value switch
        {
            float number => number.ToString("G7", CultureInfo.InvariantCulture),
            double number => number.ToString("G15", CultureInfo.InvariantCulture),
            _ => Convert.ToString(value, CultureInfo.InvariantCulture),
        });
    }

    /// <summary>A null where text is expected reads as the empty text.</summary>
    public class NullToStringConverter : JsonConverter
    {
        public override bool CanConvert(Type objectType) => objectType == typeof(string);

        public override object ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
        {
            if (reader.TokenType is JsonToken.StartObject or JsonToken.StartArray)
                throw new JsonSerializationException($"Text expected at '{reader.Path}'.");
            // Numbers and truth values are accepted as text too, so 12.5 reads as "12.5".
            return Convert.ToString(reader.Value, CultureInfo.InvariantCulture) ?? "";
        }

        public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) => writer.WriteValue((string?)value ?? "");
    }

    private class ColorConverter : JsonConverter<Color>
    {
        public override Color ReadJson(JsonReader reader, Type objectType, Color existingValue, bool hasExistingValue, JsonSerializer serializer)
        {
            // Loading the whole object first makes the order of its members irrelevant.
            var parts = JObject.Load(reader);
            return new Color(Part("r"), Part("g"), Part("b"), Part("a"));

            // An absent part counts as 0, alpha included, so a colour without "a" is fully
            // transparent.
            float Part(string name) => parts[name]?.Value<float>() ?? 0;
        }

        public override void WriteJson(JsonWriter writer, Color value, JsonSerializer serializer)
        {
            writer.WriteStartObject();
            Write("a", value.A);
            Write("r", value.R);
            Write("g", value.G);
            Write("b", value.B);
            writer.WriteEndObject();

            void Write(string name, float part)
            {
                writer.WritePropertyName(name);
                writer.WriteValue(part);
            }
        }
    }
}
